import { Pipe, PipeTransform } from '@angular/core';
import { folded } from '../../core/util/texts';

/** What other players wrote, as far as anybody reads it: over a hundred thousand accents a browser hangs. */
@Pipe({ name: 'folded' })
export class FoldedPipe implements PipeTransform {
  transform(text: string | null | undefined): string {
    return folded(text, 500);
  }
}
