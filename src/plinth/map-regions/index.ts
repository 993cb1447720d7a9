export { findCenterPoint } from './findCenterPoint';
export { DEFAULT_ZOOM_LEVEL, findCenterRegion } from './findCenterRegion';
export { findRegionBounds, type RegionBounds } from './findRegionBounds';
export { getCustomerGeolocationPin } from './getCustomerGeolocationPin';
export { EMPTY_REGION, type MapPoint, type MapRegion } from './MapRegion';
