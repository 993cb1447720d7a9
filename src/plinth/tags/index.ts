export { TagAlert, type TagAlertPalette, type TagAlertProps, type TagAlertSize } from './TagAlert';
