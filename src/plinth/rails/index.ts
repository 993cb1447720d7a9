export { HorizontalScrollRail, type HorizontalScrollRailProps } from './HorizontalScrollRail';
export { SectionHeader, type SectionHeaderProps } from './SectionHeader';
