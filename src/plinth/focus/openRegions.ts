interface OpenRegion {
  element: Element;
  close: () => void;
  checkIfBackCloses: () => boolean;
}

/** What is open inside a browser's pages, such as dialogs and lists, the top one last. */
const openRegions: OpenRegion[] = [];

/** Gives a function that takes the region off the list. */
export function addOpenRegion(region: OpenRegion): () => void {
  // A page that becomes a dialog, as on a turned phone, lies below what is already open in it.
  const index = openRegions.findIndex(({ element }) => region.element.contains(element));
  openRegions.splice(index < 0 ? openRegions.length : index, 0, region);
  return () => void openRegions.splice(openRegions.indexOf(region), 1);
}

/** Finds the region that opened last and that no other page covers. */
export const findTopRegion = () => openRegions.findLast(({ element }) => !element.closest('[inert]'));
