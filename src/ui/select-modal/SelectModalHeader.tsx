import { Modal } from '../modal/Modal';

export function SelectModalHeader({ title, onRequestClose }: { title: string; onRequestClose: () => void }) {
  return (
    <Modal.Header sizeMatch={['24']} onClose={onRequestClose}>
      {title}
    </Modal.Header>
  );
}
