import { SecurityContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DomSanitizer } from '@angular/platform-browser';
import { calculateQxt } from './calculate-qxt.pipe';
import { DateMdhmPipe, FormatDatePipe } from './date.pipes';
import { HasBubblePipe } from './has-bubble.pipe';
import { HtmlPipe, HtmlWordsPipe } from './html.pipe';

it.each([
  [0, '0'],
  [9999, '9999'],
  [12.3456, '12.3456'],
  [1234.5678, '1234.5'],
  [0.123456789, '0.1234'],
  [0.0000001, '0.0000'],
  [-12345.678, '-12345'],
  [-1234567, '-1234567'],
  [10_000, '10K'],
  [10_000.1, '10.000K'],
  [12_345, '12.345K'],
  [999_999, '999.99K'],
  [999_999.5, '999999'],
  [1_000_000, '1 M'],
  [1_234_500, '1.2345M'],
  [1_234_567_890, '1234.5M'],
  [12_345_678_900, '12345M'],
  [2_000_000_000, '2000 M'],
  ['1234.5678', '1234.5'],
  [undefined, ''],
])('shows the amount %s as "%s"', (amount, shown) => expect(calculateQxt(amount)).toBe(shown));

it('writes a moment in short, without zeros behind the month', () => {
  const s = new Date(2024, 2, 5, 9, 7, 3).getTime() / 1000;
  expect(new DateMdhmPipe().transform(s)).toBe('03-5 9:7');
  expect(new FormatDatePipe().transform(s)).toBe('2024-03-5 9:7:3');
});

it.each([
  [1, 'out_box hasBubble'],
  [0, 'out_box'],
  [-1, 'out_box'],
  [undefined, 'out_box'],
])('gives a box that counts %s the classes "%s"', (count, classes) =>
  expect(new HasBubblePipe().transform(count)).toBe(classes),
);

/** What stands in the page after a pipe has had its say. */
function shownBy(Pipe: typeof HtmlPipe, markup?: string) {
  const pipe = TestBed.runInInjectionContext(() => new Pipe());
  const host = document.createElement('div');
  host.innerHTML = TestBed.inject(DomSanitizer).sanitize(SecurityContext.HTML, pipe.transform(markup))!;
  return host.innerHTML;
}
const box = (shown: string) => `<div style="contain: paint">${shown}</div>`;

it.each([
  ['<p style="color: red">红<img src="a.png"></p>', '<p style="color: red">红<img src="a.png"></p>'],
  ['<p onclick="steal()">红<script>steal()</script><a href="javascript:steal()">x</a></p>', '<p>红<a>x</a></p>'],
  ['<a href="https://a.example">x</a>', '<a href="https://a.example" target="_blank" rel="noopener">x</a>'],
  ['<style>.price { display: none }</style><b class="btn" id="price" popover="">1</b>', '<b>1</b>'],
  ['<form action="https://a.example">密码<input name="pwd"><button>确定</button></form>', '密码确定'],
  [undefined, ''],
])('shows the rich text %s without what could run or forge the page', (markup, shown) =>
  expect(shownBy(HtmlPipe, markup)).toBe(box(shown)),
);

it('keeps of the server’s short texts what stresses their words, and nothing that leads away or looks like the page’s own', () => {
  const forged = '<img src="https://a.example/seen.png"><a href="https://a.example" style="color: red">验证身份</a>';
  const line = `红包<br><b class="btn" data-a="1" aria-label="2">恭喜</b>${forged}`;
  expect(shownBy(HtmlWordsPipe, line)).toBe(box('红包<br><b>恭喜</b>验证身份'));
});
