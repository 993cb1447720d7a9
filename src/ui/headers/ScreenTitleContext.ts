import { createContext } from 'react';

import { noop } from '@/common/functions/noop';

/** Takes the title of the screen in front when only the screen itself knows it. */
export const ScreenTitleContext = createContext<(title: string | undefined) => void>(noop);
