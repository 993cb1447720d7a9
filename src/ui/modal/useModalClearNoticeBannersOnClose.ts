import { useNoticeBannersStackContext } from '@/plinth/notices';

/** Gives a close handler that first removes all notice banners, because they are about the dialog. */
export function useModalClearNoticeBannersOnClose(onClose?: () => void): () => void {
  const { clear } = useNoticeBannersStackContext();
  return () => {
    clear();
    onClose?.();
  };
}
