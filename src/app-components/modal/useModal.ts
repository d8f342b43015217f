import { type Ref, useCallback, useImperativeHandle, useState } from 'react';

export type ModalHandle = { toggleModal: () => void };

/** A modal's open state, closed at first. Pass `ref` to let the modal's owner toggle it. */
export function useModal(ref?: Ref<ModalHandle>) {
  const [isModalOpen, setOpen] = useState(false);
  const toggle = useCallback(() => setOpen((wasOpen) => !wasOpen), []);
  useImperativeHandle(ref, () => ({ toggleModal: toggle }), [toggle]);
  return { toggle, isModalOpen, isModalClosed: !isModalOpen };
}
