/** The number by which the server asks a new role for its name, and hears that it has been asked. */
export const NAMING_PANEL = 1001;
