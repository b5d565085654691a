declare global {
  interface String {
    contains(part: string): boolean;
    /** Puts the arguments in place of {0}, {1} …; records as JSON. */
    format(...args: unknown[]): string;
    replaceOne(part: string, replacement: string): string;
    /** Whether it says "1" or "true". */
    toBool(): boolean;
    /** Like split, but an empty text has no parts. */
    splitNoReturnEmpty(separator: string): string[];
  }
}

const extensions = {
  contains(this: string, part: string) {
    return this.includes(part);
  },
  format(this: string, ...args: unknown[]) {
    const textOf = (value: unknown) =>
      value == null ? 'null' : typeof value === 'object' ? JSON.stringify(value) : String(value);
    return args.reduce<string>((text, value, i) => text.replace(`{${i}}`, () => textOf(value)), String(this));
  },
  replaceOne(this: string, part: string, replacement: string) {
    return this.replace(part, () => replacement);
  },
  toBool(this: string) {
    return ['1', 'true'].includes(this.trim());
  },
  splitNoReturnEmpty(this: string, separator: string) {
    return this === '' ? [] : this.split(separator);
  },
};

// not enumerable, like the language's own
for (const [name, value] of Object.entries(extensions))
  Object.defineProperty(String.prototype, name, { value, writable: true, configurable: true });

export {};
