export {}; // a module, which adds to another one

/** Pages to come, with what those who open them already give. Whoever builds one removes its line. */
declare module '../framework/pages' {
  interface Planned {}
}
