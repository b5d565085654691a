/** What a page that asks for a secret tells its opener while there is none, or when it was closed without. */
export enum UserInputState {
  Waiting = 'waiting',
  Cancel = 'cancel',
  Complete = 'Complete',
}
