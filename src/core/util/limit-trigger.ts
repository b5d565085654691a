import { tagString } from './tag-string';

type Decorator = (target: object, name: string, descriptor: PropertyDescriptor) => PropertyDescriptor;

/** A method decorator that drops calls which come too soon after the last one that ran; these return nothing. */
function limited(intervalMS: number, timesOf: (it: object, args: unknown[]) => { last?: number }): Decorator {
  return (_, name, descriptor) => {
    const method = descriptor.value as (...args: unknown[]) => unknown;
    return {
      ...descriptor,
      value(this: object, ...args: unknown[]) {
        const times = timesOf(this, args);
        const now = Date.now();
        const { last } = times;
        // a last call in the future means that the clock was set back: the button must not stay dead
        if (last !== undefined && last <= now && now < last + intervalMS)
          return console.log(`检测到方法${name}短时间重复调用, 最短调用间隔:${intervalMS}, 已拒绝执行`);
        times.last = now;
        return method.apply(this, args);
      },
    };
  };
}

/** Guards a button: per object, or with `isGlobal` for all objects of the class together. */
export function limitTrigger({ isGlobal = false, intervalMS = 5000 } = {}): Decorator {
  const all = {};
  const each = new WeakMap<object, { last?: number }>();
  return limited(intervalMS, it => {
    if (isGlobal) return all;
    if (!each.has(it)) each.set(it, {});
    return each.get(it)!;
  });
}

/** Guards calls with the same arguments at these positions, for all objects of the class together. */
export function limitTriggerWithArgs({ argsRange = [0], intervalMS = 5000 } = {}): Decorator {
  const byArgs = new Map<string, { last?: number }>();
  return limited(intervalMS, (_, args) => {
    const key = argsRange
      .map(position => {
        if (position >= args.length) throw new Error(`过大的参数下标:${position}, 实际参数数量:${args.length}`);
        return tagString`__${args[position]}`;
      })
      .join('');
    if (!byArgs.has(key)) byArgs.set(key, {});
    return byArgs.get(key)!;
  });
}
