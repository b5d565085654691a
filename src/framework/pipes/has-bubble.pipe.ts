import { Pipe, PipeTransform } from '@angular/core';

/** The classes of a box whose bubble shows as soon as something is counted. */
@Pipe({ name: 'hasBubble' })
export class HasBubblePipe implements PipeTransform {
  transform(count: number | null | undefined): string {
    return (count ?? 0) > 0 ? 'out_box hasBubble' : 'out_box';
  }
}
