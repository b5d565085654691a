/*
 * Shows one of a guild's two texts and turns into an editor for the president. `field` decides
 * everything: the heading, the size of the box, the property that is read and the one that is
 * sent. The typed text lives in a draft kept under guild and field, not in the component, so
 * `isEditing` follows both the open flag and the draft. `submit` sends it, and closes the editor
 * only if the draft still holds what was sent.
 */
import { Component, ElementRef, computed, input, viewChild } from '@angular/core';
import { api } from '../../core/api';
import type { GuildInfo } from '../../core/api/guild';
import { GuildData } from '../../core/data/guild-data';
import { BLKComponent } from '../../framework/blk-component';
import { ignoreSecondTap } from '../../framework/box/second-tap';
import { Deed } from '../../framework/deed';
import { Rewrite, draftFor } from '../../framework/draft';
import { pageHelp } from '../../framework/page-help';
import { Icon } from '../../theme/icon';
import { noManifesto, noNotice } from '../list/guild-row';

/**
 * The keys are also property names of the guild, which is how `guild()[field()]` and the change in
 * `submit` work. `none` stands in for an empty text, both on the card and as the placeholder.
 */
const kinds = {
  manifesto: { title: '宣言', none: noManifesto, rows: 2 },
  notice: { title: '公告', none: noNotice, rows: 5 },
};

/** What a guild says of itself, to everybody or to its members; its president writes it here. */
@Component({
  selector: 'guild-words',
  imports: [Icon],
  template: `
    <section class="card">
      <div class="head">
        <h2>{{ kind().title }}：</h2>
        @if (isEditing) {
          <button
            type="button"
            class="btn yes small icon"
            aria-label="提交"
            [attr.aria-busy]="saving.running"
            (click)="submit(draft().now ?? '')"
          >
            <x-icon name="ok" />
          </button>
        } @else if (isMine()) {
          <button type="button" class="mini" aria-label="编辑" (click)="edit()"><x-icon name="edit" /></button>
        }
      </div>
      @if (isEditing) {
        <div class="field">
          <textarea
            #words
            [attr.aria-label]="kind().title"
            [rows]="kind().rows"
            [placeholder]="kind().none"
            [value]="draft().now ?? ''"
            (input)="draft().now = words.value"
          ></textarea>
        </div>
      } @else {
        <p class="said">{{ guild()[field()] || kind().none }}</p>
      }
    </section>
  `,
})
export class GuildWordsComponent extends BLKComponent {
  override pageName = 'GuildWordsComponent';
  readonly field = input.required<'manifesto' | 'notice'>();
  readonly guild = input.required<GuildInfo>();
  /** The player is its president. */
  readonly isMine = input(false);
  readonly kind = computed(() => kinds[this.field()]);
  /** Whatever is loaded meanwhile leaves it alone. */
  protected readonly draft = computed(() =>
    draftFor(`guild ${this.guild().id} ${this.field()}`, () => new Rewrite<string>()),
  );
  private isOpen = false;
  readonly saving = new Deed({ name: 'updateGuildInfo', inForm: true });
  private readonly words = viewChild<ElementRef<HTMLTextAreaElement>>('words');

  /** Also when he comes back to what he left half-written. */
  protected get isEditing() {
    // `isMine` comes first: a changed draft opens no editor for somebody who isn't the president.
    return this.isMine() && (this.isOpen || this.draft().isChanged);
  }
  edit() {
    this.draft().begin(this.guild()[this.field()] ?? '');
    this.isOpen = true;
    ignoreSecondTap(); // it would publish what stands there
    // The text box exists only after the view has been drawn with `isEditing` true, so the focus
    // has to wait for a later task.
    this.setTimeout(() => this.words()?.nativeElement.focus(), 0);
  }
  async submit(text: string) {
    // Read before the request: the inputs may change while it runs, but the answer belongs to the
    // guild and field that were sent.
    const [{ id }, field, { title }] = [this.guild(), this.field(), this.kind()];
    // Only one text goes along. For 'notice' this is { id, name: null, icon: null, notice: text }.
    const change = { id, name: null, icon: null, [field]: text };
    const saved = await this.saving.run(
      () => api.guild.updateGuildInfo(change),
      () => GuildData.inst.guildChanged(id, 'changed'),
    );
    const code = saved?.result?.updateGuildRst;
    if (code === 0) {
      this.guild()[field] = text; // it may have been loaded anew meanwhile
      // If he types on during the save, the two differ: 'A' was sent, 'AB' stands there. The
      // editor then stays open and the newer words are kept.
      if (this.draft().now === text) {
        this.draft().end();
        this.isOpen = false;
        ignoreSecondTap(); // it would open it again
      }
      pageHelp.toast(`${title}发布成功`, 1500);
    } else if (saved) pageHelp.toast(`${title}发布失败${code === 1 ? '，您的权限不足' : ''}`, 1500);
    else pageHelp.toast(this.saving.faultOf(`${title}发布失败，`));
  }
}
