import { buatBusGift } from '../sv-game/runtime/bus-gift';
import { buatIntiBendungan } from '../sv-game/sungai/bendungan/inti';
import { buatIntiPacu } from '../sv-game/sungai/pacu/inti';
import { buatAntreanSinema } from '../sv-game/sungai/pacu/inti/sinema';

/** A HUD or a stage that shows nothing. */
const diam = (isi: object = {}) =>
  new Proxy(isi, { get: (punya, nama) => Reflect.get(punya, nama) ?? (() => undefined) }) as never;

/** The core of the dam or of the boat race without its page, and the bus that brings its gifts. */
export function bukaBendungan(aturan: unknown = {}, hud = {}, pentas = {}) {
  const bus = buatBusGift();
  const input = { kiri: false, kanan: false, jatuh: false, jatuhBaru: 0 };
  const inti = buatIntiBendungan({ bus, input, hud: diam(hud), pentas: diam(pentas) });
  inti.atur({ aturan });
  return { bus, inti };
}

export function bukaPacu(aturan: unknown = {}, hud: object = { sinema: buatAntreanSinema() }, pentas = {}) {
  const bus = buatBusGift();
  const inti = buatIntiPacu({ bus, hud: diam(hud), pentas: diam(pentas) });
  inti.atur({ aturan });
  return { bus, inti };
}
