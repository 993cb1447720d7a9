import { useNoticeBannersStackContext } from '@/plinth/notices';

/** Makes a close handler that first takes all notice banners away: what they say ends with the dialog. */
export function useModalClearNoticeBannersOnClose(onClose?: () => void): () => void {
  const { clear } = useNoticeBannersStackContext();
  return () => {
    clear();
    onClose?.();
  };
}
