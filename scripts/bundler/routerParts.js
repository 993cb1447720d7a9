// The router brings a tab bar, menus, link previews and page tags of its own. The app has others; this stands in for
// them, so that no page waits for what is never shown.
export const HelmetProvider = ({ children }) => children;
export const getTabBarHeight = () => 0;
