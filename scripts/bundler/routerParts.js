// The router brings its own tab bar, menus, link previews and page tags. The app never shows them, so this replaces
// them, and no page loads them.
export const HelmetProvider = ({ children }) => children;
export const getTabBarHeight = () => 0;
