/**
 * The UI framework's toasts and modals. The first page shows neither, and would have to wait for a sixth more script; they
 * are fetched right after it. Its own controllers, from the package root, would bring them along.
 */
export const overlayParts = {
  toast: () => import('@ionic/core/components/ion-toast.js'),
  modal: () => import('@ionic/core/components/ion-modal.js'),
};
