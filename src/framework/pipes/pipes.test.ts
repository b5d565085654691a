import { TestBed } from '@angular/core/testing';
import { calculateQxt } from './calculate-qxt.pipe';
import { DateMdhmPipe } from './date.pipes';
import { HtmlPipe } from './html.pipe';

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

it('writes month, day, hour and minute', () => {
  expect(new DateMdhmPipe().transform(new Date(2024, 2, 5, 9, 7).getTime() / 1000)).toBe('03-5 9:7');
});

it('keeps the look of rich text and drops what could run', () => {
  const pipe = TestBed.runInInjectionContext(() => new HtmlPipe());
  const host = document.createElement('div');
  host.innerHTML = (
    pipe.transform(
      `<p style="color: red" onclick="steal()">红<script>steal()</script><a href="javascript:steal()">x</a><img src="a.png"></p>`,
    ) as unknown as { changingThisBreaksApplicationSecurity: string }
  ).changingThisBreaksApplicationSecurity;
  expect(host.innerHTML).toBe('<p style="color: red">红<a>x</a><img src="a.png"></p>');
});
