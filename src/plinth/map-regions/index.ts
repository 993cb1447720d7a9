export {
  DEFAULT_ZOOM_LEVEL,
  EMPTY_REGION,
  findCenterPoint,
  findCenterRegion,
  findRegionBounds,
  getCustomerGeolocationPin,
  type MapPoint,
  type MapRegion,
  type RegionBounds,
} from './regions';
