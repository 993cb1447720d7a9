export type OptionValue = string | number;

/** What can be chosen. Its value tells it apart from the others in its list. */
export type Option<Value extends OptionValue = OptionValue> = { value: Value; label: string };

/** Lists of options by the name of their group. */
export type OptionGroups<Value extends OptionValue = OptionValue> = Readonly<Record<string, readonly Option<Value>[]>>;
