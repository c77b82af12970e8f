/** What the node needs of the mode's screens, which put themselves here. */
export const royaleScreens = {
  openBattleRoyale: null as ((onMap?: () => void) => void) | null,
  editorFightTeamTips: null as (() => void) | null,
};
