// Gives every pusher its place in one of the two rows at the host's bumpers.
import { JARAK_ANTAR_PENDORONG, JARAK_PESAWAT } from '../../../shared/tanjakan/pendorong-25d';
import { ADEGAN_25 } from '../../kanvas';
import type { KonteksInti } from '../../tipe';
import type { Host25 } from '../klasik/host';
import type { AktorGambar } from '../klasik/pendorong/aktor';
import { aliasPendorong, jenisBaris, kaitPendorong25, panjangPendorong } from '../klasik/pendorong/jenis';

const CELAH_BEMPER = 0.04;
const TEBAL_PERISAI = 0.85;

/** The first pusher of each kind, outward from the host; `arah` is the way in which the row grows. */
const buatBaris = (arah: 1 | -1) => ({ arah, aktor: [] as AktorGambar[], panjang: [] as number[] });
type Baris = ReturnType<typeof buatBaris>;

/**
 * Arriving pushers count too, as they need a slot to run to; leaving ones free theirs at once.
 */
const berbaris = (a: AktorGambar) => a.fase !== 'pergi' && jenisBaris(a.kind);

function pertama({ aktor }: Baris, kind: string) {
  for (const a of aktor) if (a.kind === kind) return a;
  return undefined;
}

/** Bumper to bumper. Gives the row's far end, as `tataPas` does. */
function tataRapat({ arah, aktor, panjang }: Baris, awal: number) {
  let ujung = awal;
  for (let i = 0; i < aktor.length; i++) {
    const a = aktor[i];
    // A knocked-back pusher moves outward, and because `ujung` goes on from its slot, those behind
    // it move as well.
    a.slotU = ujung + arah * (a.pentalan ?? 0);
    ujung = a.slotU + arah * (panjang[i] + JARAK_ANTAR_PENDORONG);
  }
  return ujung;
}

function tataPas(
  { arah, aktor, panjang }: Baris,
  awal: number,
  tempat: readonly { d: number; s: number }[],
  dt: number,
) {
  let ujung = awal;
  // Summed along the row, since the distances in `tempat` know nothing of the knock-back: after
  // 0.5 and 0.2 m, the third pusher stands 0.7 m further out.
  let pentalan = 0;
  for (let i = 0; i < aktor.length; i++) {
    const a = aktor[i];
    const s = tempat[i]?.s ?? 1;
    // A pusher without a scale starts at its goal; others ease to it, so a newcomer does not make
    // the row snap to a new size.
    const lama = a.s25 !== undefined && Number.isFinite(a.s25) ? a.s25 : s;
    pentalan += a.pentalan ?? 0;
    a.slotU = awal + arah * ((tempat[i]?.d ?? 0) + pentalan);
    a.s25 = lama + (s - lama) * (1 - Math.exp(-6 * dt));
    ujung = a.slotU + arah * (panjang[i] + JARAK_ANTAR_PENDORONG) * a.s25;
  }
  return ujung;
}

/**
 * Runs once a frame, in fixed order: gather the first of each kind, fit the rows, give out slots,
 * then copy these to the duplicates. The row arrays and `ujung` are reused, so what is read from
 * them holds until the next call.
 */
export function buatPenyusun({ G, antre }: KonteksInti, host: Host25): (dt: number) => void {
  const semua: readonly AktorGambar[] = antre.aktor;
  const baris = { bantuan: buatBaris(-1), musuh: buatBaris(1) };
  const { bantuan, musuh } = baris;
  const ujung = { majuU: 0, mundurU: 0 };

  return (dt) => {
    const { konvoi } = kaitPendorong25;
    let pentalan = 0;
    bantuan.aktor.length = bantuan.panjang.length = musuh.aktor.length = musuh.panjang.length = 0;
    // Set before `konvoi` is called, because the fit in `pasKonvoi` reads it to keep room ahead
    // for the plane.
    ADEGAN_25.pesawatU = null;
    for (const a of semua) {
      // Without a fit the scale is cleared, so a hook that is plugged in later does not ease from
      // an old one.
      if (!konvoi) a.s25 = undefined;
      if (a.fase === 'dorong' && aliasPendorong(a.kind) === 'jetKawan')
        ADEGAN_25.pesawatU = host.u() + JARAK_PESAWAT + 5;
      if (!berbaris(a) || pertama(baris[a.tim], a.kind)) continue;
      // Halves in about 0.32 s. It fades before it is summed, so the fit and the slots use the
      // same value.
      if (a.pentalan) a.pentalan *= Math.exp(-2.2 * dt);
      pentalan += a.pentalan ?? 0;
      // Counted before the push, so the one at the bumper gets 0. The row in front of the car has
      // 0 throughout, which `titikKontak` makes up for by distance.
      a.slotIdx = a.tim === 'bantuan' ? bantuan.aktor.length : 0;
      baris[a.tim].aktor.push(a);
      baris[a.tim].panjang.push(panjangPendorong(a));
    }

    const belakang = host.belakangU() - CELAH_BEMPER;
    // With the shield up, the front row starts 0.89 m ahead of the bumper.
    const depan = host.depanU() + CELAH_BEMPER + (G.perisai ? TEBAL_PERISAI : 0);
    const pas = konvoi?.(bantuan.panjang, musuh.panjang, pentalan);
    ujung.majuU = pas ? tataPas(bantuan, belakang, pas.maju, dt) : tataRapat(bantuan, belakang);
    ujung.mundurU = pas ? tataPas(musuh, depan, pas.mundur, dt) : tataRapat(musuh, depan);
    ADEGAN_25.baris = ujung;

    // A second one of a kind runs to the place of the first, and merges with it there.
    for (const a of semua) {
      // The first of a kind finds itself, and the copies below then change nothing.
      const induk = berbaris(a) ? pertama(baris[a.tim], a.kind) : undefined;
      if (!induk) continue;
      a.slotU = induk.slotU;
      a.slotIdx = induk.slotIdx;
      a.s25 = induk.s25;
    }
  };
}
