import { Pipe, PipeTransform } from '@angular/core';
import { formatDateMS } from '../../core/util/format-date';

type Time = number | null | undefined;

/** Milliseconds → 2024-03-05 09:07; nothing while there is no time. */
@Pipe({ name: 'readableDate' })
export class ReadableDatePipe implements PipeTransform {
  transform(ms: Time): string {
    return ms == null ? '' : formatDateMS(ms, 'yyyy-MM-dd hh:mm');
  }
}

/** Seconds → 03-5 9:7, in the phone's time zone: only the month always has two digits. */
@Pipe({ name: 'dateMdhm' })
export class DateMdhmPipe implements PipeTransform {
  transform(s: Time): string {
    if (s == null) return '';
    const date = new Date(s * 1000);
    return `${formatDateMS(s * 1000, 'MM')}-${date.getDate()} ${date.getHours()}:${date.getMinutes()}`;
  }
}
