import { use } from 'react';

import { NoticeBannersStackContext, type NoticeBannersStackContextValue } from './NoticeBannersStackContext';

/** The banners of the nearest provider, and the way to add and remove some. */
export function useNoticeBannersStackContext(): NoticeBannersStackContextValue {
  const context = use(NoticeBannersStackContext);
  if (!context) {
    throw new Error('useNoticeBannersStackContext must be used within a <NoticeBannersStackProvider>');
  }
  return context;
}
