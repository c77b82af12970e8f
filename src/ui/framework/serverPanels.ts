import type { ResOpenFunPanelMsg } from '../../protocol/functionOpen';

/** The functions for which the server's notice opens a dialog, and not the place that their link leads to. */
export const serverPanels = new Map<number, (notice: ResOpenFunPanelMsg) => void>();
