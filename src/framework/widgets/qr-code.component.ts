/*
 * Draws a text as a single SVG path with a square for each dark cell. An effect calls `draw`
 * whenever `text` changes; that clears `code`, loads the encoder when it is first needed, and sets
 * `code` for the template.
 */
import { Component, effect, input, signal } from '@angular/core';

/** A text as QR code, dark on white and as wide as its host gives it room; white while it is being made. */
@Component({
  selector: 'qr-code',
  template: `@if (code(); as code) {
    <svg [attr.viewBox]="'0 0 ' + code.size + ' ' + code.size" shape-rendering="crispEdges">
      <path [attr.d]="code.path" />
    </svg>
  }`,
  styles: `
    :host {
      display: block;
      aspect-ratio: 1;
      background: #fff;
      color: #000;
    }
    svg {
      display: block;
      fill: currentColor;
    }
  `,
  host: { role: 'img', '[attr.aria-label]': 'label()' },
})
export class QrCodeComponent {
  readonly text = input('');
  readonly label = input('二维码');
  readonly code = signal<{ size: number; path: string } | undefined>(undefined);

  constructor() {
    effect(() => void this.draw(this.text()));
  }
  private async draw(text: string) {
    this.code.set(undefined);
    if (!text) return;
    try {
      const { encode } = await import('uqr');
      const { size, data } = encode(text, { border: 2 });
      // The text may have changed during the import: an older call must not put its result over
      // the newer one.
      if (text === this.text()) this.code.set({ size, path: data.flatMap(squares).join('') });
    } catch (error) {
      // `code` stays unset after a failure, so the field remains white.
      console.error('qr code:', error);
    }
  }
}
/**
 * A dark cell at x 3 in row 2 becomes "M3 2h1v1h-1z"; a light one adds nothing to the path.
 */
const squares = (row: boolean[], y: number) => row.map((dark, x) => (dark ? `M${x} ${y}h1v1h-1z` : ''));
