import { Pipe, PipeTransform, inject } from '@angular/core';
import { DomSanitizer, SafeHtml } from '@angular/platform-browser';
import DOMPurify from 'dompurify';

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
  transform(markup: string | null | undefined): SafeHtml {
    const clean = purify.sanitize(markup ?? '', { USE_PROFILES: { html: true }, ...forbidden });
    // Angular's own cleaning would take the inline styles too; in this box they can't place anything outside it.
    return this.sanitizer.bypassSecurityTrustHtml(`<div style="contain: paint">${clean}</div>`);
  }
}
