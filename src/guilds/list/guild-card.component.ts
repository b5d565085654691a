import { Component, input, output } from '@angular/core';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { Icon } from '../../theme/icon';
import type { GuildListRow } from './guild-row';

/** One guild in a list. What the host puts between the tags stands at its right: a place, a game or what to do. */
@Component({
  selector: 'guild-card',
  imports: [CalculateQxtPipe, Icon],
  templateUrl: './guild-card.component.html',
  styleUrl: './guild-card.component.css',
})
export class GuildCardComponent {
  readonly guild = input.required<GuildListRow>();
  /** The player's own among others. */
  readonly isMarked = input(false);
  /** The guild that the player has chosen to reside in. */
  readonly isMain = input(false);
  /** In QXT; 0: none. */
  readonly expected = input(0);
  readonly toGuild = output();
  readonly toAwardHelp = output();
}
