import { Pipe, PipeTransform, inject } from '@angular/core';
import { DomSanitizer, SafeHtml } from '@angular/platform-browser';
import DOMPurify, { type Config } from 'dompurify';
import { folded } from '../../core/util/texts';

/** Of a page's own controls nothing can be copied, and nothing styled, named or laid over everything from outside. */
const forbidden = {
  FORBID_TAGS: ['style', 'form', 'input', 'textarea', 'select', 'button', 'dialog'],
  FORBID_ATTR: ['id', 'name', 'class', 'popover', 'popovertarget', 'popovertargetaction'],
};
const purify = DOMPurify(window);
purify.addHook('afterSanitizeAttributes', element => {
  if (!element.hasAttribute('href')) return;
  element.setAttribute('target', '_blank');
  element.setAttribute('rel', 'noopener');
});

/**
 * Rich text that the platform's operators wrote: keeps tags, inline styles, pictures and links, which open apart, and
 * drops whatever could run or pass for the page around it. Players' words are shown as text, without this pipe.
 */
@Pipe({ name: 'html' })
export class HtmlPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);
  protected readonly kept: Config = { USE_PROFILES: { html: true }, ...forbidden };
  transform(markup: string | null | undefined): SafeHtml {
    const clean = purify.sanitize(markup ?? '', this.kept);
    // Angular's own cleaning would take the inline styles too; in this box they can't place anything outside it.
    return this.sanitizer.bypassSecurityTrustHtml(`<div style="contain: paint">${clean}</div>`);
  }
}

/**
 * The server's own short texts, names and the lines of a ledger: words, what stresses them, and how they stand. Others may have
 * a say in them, as the sender of a packet has, and no link, picture or style of theirs passes for the platform's.
 */
@Pipe({ name: 'htmlWords' })
export class HtmlWordsPipe extends HtmlPipe {
  protected override readonly kept: Config = {
    ALLOWED_TAGS: 'b strong i em u s small sub sup span br p div ul ol li'.split(' '),
    ALLOWED_ATTR: [],
    ALLOW_ARIA_ATTR: false,
    ALLOW_DATA_ATTR: false,
  };
  override transform(markup: string | null | undefined) {
    return super.transform(folded(markup, 1000));
  }
}
