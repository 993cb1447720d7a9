export { ListAction, ListActionInfo, type ListActionInfoProps, type ListActionProps } from './ListAction';
export { ListActionPressable, type ListActionPressableProps } from './ListActionPressable';
export {
  ListActionCollapsible,
  type ListActionCollapsibleProps,
  ListActionSelect,
  type ListActionSelectProps,
  ListActionStepper,
  type ListActionStepperProps,
  ListActionSwitch,
  type ListActionSwitchProps,
} from './ListActionRows';
export {
  SelectList,
  SelectListContainer,
  SelectListOption,
  SelectListOptionIcon,
  SelectListOptionLabel,
  type SelectListOptionProps,
} from './select-list/SelectList';
