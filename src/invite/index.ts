// What other features use of invitations and sharing.
export { ShareBoxComponent } from './sharing/share-box.component';
export type { ShareIntoData } from './sharing/share-link';
