import { Pipe, PipeTransform, inject } from '@angular/core';
import { DomSanitizer, SafeHtml } from '@angular/platform-browser';
import DOMPurify from 'dompurify';

/** Rich text from the server: keeps tags, inline styles, pictures and links, and drops whatever could run. */
@Pipe({ name: 'html' })
export class HtmlPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);
  transform(markup: string | null | undefined): SafeHtml {
    // Angular's own cleaning would take the inline styles too.
    return this.sanitizer.bypassSecurityTrustHtml(DOMPurify.sanitize(markup ?? '', { USE_PROFILES: { html: true } }));
  }
}
