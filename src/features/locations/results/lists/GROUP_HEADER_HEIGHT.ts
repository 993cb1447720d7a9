/** On a phone, the button to the map lies over the end of the first group's header. */
export const GROUP_HEADER_HEIGHT = 40;
