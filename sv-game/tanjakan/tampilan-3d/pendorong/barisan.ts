import { jepit } from '../../../runtime/tiga-d/kit';
import type { Golongan, Lintasan } from '../../tipe';
import type { Ruang3d } from '../ruang';
import type { Aktor3d } from './aktor';

/** Height of the line on which the train pushes, below the car's centre. */
const GARIS_KONTAK = -1.32;
/** Gap between the bumper and the first pusher, and the room that the shield takes. */
const SELA_BEMPER = 0.04;
const SELA_PERISAI = 0.85;
const SELA = 0.3;
const TEKUK_MAKS = 0.35;
const MIRING_MAKS = 0.6;
/** More arrivals of kinds that are already there than this make a crowd. */
const MAKS_SERTA = 6;
const PUTARAN = 2 * Math.PI;

const bungkus = (sudut: number) => sudut - PUTARAN * Math.round(sudut / PUTARAN);
const dekati = (nilai: number, tujuan: number, bagian: number) => nilai + bungkus(tujuan - nilai) * Math.min(1, bagian);

/** Height of a point that moves along the road: it stays as far above it. */
const tinggiGeser = ({ h }: Lintasan, x: number, y: number, geser: number) =>
  geser === 0 ? y : y + h(x + geser) - h(x);

/** Lines the pushers up against the car: the helping team behind it, the other one in front, bent with the slope. */
export function buatBarisan(G: Ruang3d, semua: readonly Aktor3d[]) {
  const kereta = { kiri: 0, kanan: 0 };
  const ketua: Aktor3d[] = [];
  let sudut = 0;
  let lintasan: Lintasan | undefined;
  let sela = SELA_BEMPER;
  // End of the train so far: place, slope and length.
  let x = 0;
  let y = 0;
  let miring = 0;
  let arc = 0;

  function tempatkan({ slot, d, s, pentalan = 0 }: Aktor3d, track: Lintasan, U: 1 | -1, dt: number) {
    const panjang = d.panjang * s + SELA;
    // Somebody ahead has left: the pusher keeps its place for now and glides up.
    slot.kendur = (slot.kendur + (slot.arc ?? arc) - arc) * Math.exp(-6 * dt);
    slot.arc = arc;
    slot.idx = ketua.length;

    const diJalan = y - track.h(x) < 0.35;
    const arah = diJalan ? Math.atan(track.dh(x + (U * panjang) / 2)) : 0.75 * miring;
    const tekuk = jepit(arah, miring - TEKUK_MAKS, miring + TEKUK_MAKS);
    slot.jang = dekati(slot.jang ?? tekuk, tekuk, 9 * dt);
    const maju = U * Math.cos(slot.jang);
    const naik = U * Math.sin(slot.jang);
    const mukaX = x + d.depan * s * maju;
    const mukaY = Math.max(track.h(mukaX), y + d.depan * s * naik);
    const ekorX = x + panjang * maju;
    const ekorY = Math.max(track.h(ekorX), y + panjang * naik);
    const geser = U * (slot.kendur + pentalan);

    slot.tAng = Math.atan2(U * (ekorY - y), U * (ekorX - x));
    slot.tUdara = mukaY - track.h(mukaX) > 0.25;
    slot.tx = mukaX + geser;
    slot.ty = tinggiGeser(track, mukaX, mukaY, geser);
    slot.ujungX = x + geser;
    slot.ujungY = tinggiGeser(track, x, y, geser);
    slot.ekorX = ekorX + geser;
    slot.ekorY = tinggiGeser(track, ekorX, ekorY, geser);
    kereta.kiri = Math.min(kereta.kiri, slot.tx, slot.ekorX);
    kereta.kanan = Math.max(kereta.kanan, slot.tx, slot.ekorX);

    // The next one follows the train as it will stand, not as it glides: each gap closes by itself.
    x = ekorX;
    y = ekorY;
    miring = slot.tAng;
    arc += panjang;
  }

  function susunTim(tim: Golongan, track: Lintasan, carX: number, carY: number, dt: number) {
    const musuh = tim === 'musuh';
    const U = musuh ? 1 : -1;
    const bemper = U * (musuh ? G.model.bemper[0] + sela : G.model.bemper[1] + SELA_BEMPER);
    const c = Math.cos(sudut);
    const s = Math.sin(sudut);
    x = carX + c * bemper - s * GARIS_KONTAK;
    y = Math.max(track.h(x), carY + s * bemper + c * GARIS_KONTAK);
    miring = sudut;
    arc = 0;
    ketua.length = 0;
    let serta = 0;
    for (const a of semua) {
      if (a.tim !== tim || a.fase === 'pergi') continue;
      a.pentalan = (a.pentalan ?? 0) * Math.exp(-2.2 * dt);
      let sejenis: Aktor3d | undefined;
      for (const lain of ketua) if (lain.kind === a.kind) sejenis = lain;
      a.ramai = sejenis !== undefined && a.fase === 'datang' && ++serta > MAKS_SERTA;
      if (sejenis) {
        a.slot = sejenis.slot;
        continue;
      }
      tempatkan(a, track, U, dt);
      ketua.push(a);
    }
  }

  return function susun(dt: number) {
    const { car, track } = G;
    if (!car || !track) return;
    // A new round puts the car elsewhere: pushers that it takes over would stand as steeply as in the last one.
    const seketika = track !== lintasan;
    lintasan = track;
    sudut = dekati(sudut, jepit(bungkus(car.a), -MIRING_MAKS, MIRING_MAKS), seketika ? 1 : 10 * dt);
    sela += ((G.perisai ? SELA_PERISAI : SELA_BEMPER) - sela) * Math.min(1, 10 * dt);
    kereta.kiri = kereta.kanan = car.x;
    susunTim('musuh', track, car.x, car.y, dt);
    susunTim('bantuan', track, car.x, car.y, dt);
    G.kereta = kereta;
  };
}
