import { Pipe, PipeTransform } from '@angular/core';
import { formatDate, formatDateMS } from '../../core/util/format-date';

type Time = number | null | undefined;

/** Milliseconds → 2024-03-05 09:07; nothing while there is no time. */
@Pipe({ name: 'readableDate' })
export class ReadableDatePipe implements PipeTransform {
  transform(ms: Time): string {
    return ms == null ? '' : formatDateMS(ms, 'yyyy-MM-dd hh:mm');
  }
}

const monthToMinute = (date: Date) =>
  `${formatDate(date, 'MM')}-${date.getDate()} ${date.getHours()}:${date.getMinutes()}`;

/** Seconds → 03-5 9:7, in the phone's time zone: only the month always has two digits. */
@Pipe({ name: 'dateMdhm' })
export class DateMdhmPipe implements PipeTransform {
  transform(s: Time): string {
    return s == null ? '' : monthToMinute(new Date(s * 1000));
  }
}

/** Seconds → 2024-03-5 9:7:3, likewise. */
@Pipe({ name: 'formatDate' })
export class FormatDatePipe implements PipeTransform {
  transform(s: Time): string {
    if (s == null) return '';
    const date = new Date(s * 1000);
    return `${date.getFullYear()}-${monthToMinute(date)}:${date.getSeconds()}`;
  }
}
