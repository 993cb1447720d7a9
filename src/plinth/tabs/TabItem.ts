export type TabItem = {
  /** Also the element's own id. */
  id: string;
  /** The id of the panel that the tab opens. */
  panelId: string;
  label: string;
  'aria-label'?: string;
  isDisabled?: boolean;
  /** Shares the row's width with the others. A bar of tab buttons decides this for all of them. */
  isFluid?: boolean;
};
