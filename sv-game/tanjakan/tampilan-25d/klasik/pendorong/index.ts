// Draws the pushers where the rows have put them.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { MAKS_PENDORONG_TAMPIL } from '../../../../shared/tanjakan/pendorong-25d';
import { JENIS_LIKE } from '../../../../shared/tanjakan/tabel';
import { ADEGAN_25, hitungKedalaman, PERAN_25, RENDER_25 } from '../../../kanvas';
import type { KonteksInti } from '../../../tipe';
import type { Host25 } from '../host';
import { buatTugasGambar, type Kumpul } from '../tugas';
import type { AktorGambar, Penggambar, Sosok } from './aktor';
import { gambarPendorongDarat } from './darat';
import { aliasPendorong, jenisBaris, kaitPendorong25, panjangPendorong } from './jenis';
import { buatLabelPendorong } from './label';
import { gambarKontak, gambarPesawat } from './udara';

/** Arriving pushers drawn of one team and kind. */
const MAKS_DATANG_TAMPIL = 10;

/**
 * Vehicles sort by their middle, not their nose: at `u` 98, facing 1 and 4 long at scale 1, the
 * depth is taken at 96. The cow and the flood use a fixed point 1 beyond `u`.
 */
function kedalaman(a: Sosok, u: number) {
  const alias = aliasPendorong(a.kind);
  if (alias === 'sapi' || alias === 'jet') return hitungKedalaman(u + 1, 0);
  return hitungKedalaman(u - (a.hadap * panjangPendorong(a) * (a.s25 || 1)) / 2, 0);
}

export function buatGambarPendorong(inti: KonteksInti, host: Host25) {
  const semua: readonly AktorGambar[] = inti.antre.aktor;
  // Without a prototype, a kind that happens to be named like a method of Object finds nothing
  // here.
  const gambarAktor: Record<string, Penggambar | undefined> = Object.create(null);
  // One record is lent to every special drawer, so its `zoom` and `indeks` hold only during that
  // call.
  const bekal = { host, P: RENDER_25.proj, zoom: 1, indeks: 0 };
  const tugas = buatTugasGambar<{ a: Sosok | null }>(() => ({ a: null }), gambarTegak);
  /** By the helping row's slots. */
  const kedalamanSlot: (number | undefined)[] = [];
  const datang = { bantuan: new Map<string, number>(), musuh: new Map<string, number>() };
  const suka = { bantuan: 0, musuh: 0 };

  function gambarKhusus(ctx: Ctx, a: Sosok, indeks: number) {
    bekal.zoom = RENDER_25.proj.zoom;
    bekal.indeks = indeks;
    return gambarAktor[a.kind]?.(ctx, a, bekal);
  }

  function gambarTegak(ctx: Ctx, { a }: { a: Sosok | null }) {
    // A kind without a drawer of its own gives undefined, and one whose drawer answers false is
    // treated alike: both fall back to the ordinary drawing.
    if (a && !gambarKhusus(ctx, a, 0)) gambarPendorongDarat(ctx, a, a.u25 ?? host.depanU());
  }

  // Asking also counts, so it must be asked once for each pusher and last in the chain of tests:
  // one that is skipped for another reason then uses up no place.
  function terlaluBanyak({ fase, tim, kind }: AktorGambar) {
    if (fase !== 'datang') return false;
    const nomor = (datang[tim].get(kind) ?? 0) + 1;
    datang[tim].set(kind, nomor);
    return nomor > MAKS_DATANG_TAMPIL;
  }

  const slotMaju = (a: AktorGambar) => (a.tim === 'bantuan' && a.fase !== 'pergi' ? a.slotIdx : undefined);

  function kumpulTegak(kumpul: Kumpul) {
    tugas.ulang();
    // Depths of the last frame must go, or a slot that has emptied would still lift the motorbike
    // before it.
    kedalamanSlot.fill(undefined);
    for (const a of semua) {
      const slot = slotMaju(a);
      // The first pusher found in a slot sets its depth; later ones in the same slot don't change
      // it.
      if (slot !== undefined && a.u25 !== undefined && jenisBaris(a.kind)) kedalamanSlot[slot] ??= kedalaman(a, a.u25);
      // The counts start again here, before the second pass adds to them. Otherwise the limit
      // would be used up after the first frame.
      if (a.fase === 'datang') datang[a.tim].set(a.kind, 0);
    }
    for (const a of semua) {
      if (a.u25 === undefined || a.selesai || a.tahan || !jenisBaris(a.kind) || terlaluBanyak(a)) continue;
      const kunci = kedalaman(a, a.u25);
      // The vehicle behind a motorbike would hide it.
      const slot = PERAN_25[a.kind]?.kecil ? slotMaju(a) : undefined;
      const belakang = slot === undefined ? undefined : kedalamanSlot[slot + 1];
      // A larger key is painted later. With its own key 5 and 7 behind it, the motorbike gets
      // 7.01; with 8 it keeps 8.
      tugas.tambah(kumpul, belakang === undefined ? kunci : Math.max(kunci, belakang + 0.01)).a = a;
    }
    for (const hantu of ADEGAN_25.hantu) tugas.tambah(kumpul, kedalaman(hantu, hantu.u25)).a = hantu;
  }

  function gambarUdara(ctx: Ctx) {
    let belakang = false;
    let depan = false;
    for (const a of semua) {
      if (a.fase !== 'dorong' || !jenisBaris(a.kind)) continue;
      if (a.tim === 'bantuan') belakang = true;
      else depan = true;
    }
    // One flare serves a whole row, however many push in it. The shield puts out only the one at
    // the front.
    if (belakang) gambarKontak(ctx, host.belakangU(), 0);
    if (depan && !inti.G.perisai) gambarKontak(ctx, host.depanU(), 2);
    for (const a of semua) {
      if (a.u25 !== undefined && !a.selesai && aliasPendorong(a.kind) === 'jetKawan')
        gambarPesawat(ctx, a, a.u25, host);
    }
    kaitPendorong25.udara?.(ctx, semua, host);
    suka.bantuan = suka.musuh = 0;
    for (const a of semua) {
      if (a.selesai || a.fase === 'pergi' || !JENIS_LIKE.has(a.kind)) continue;
      // Counted from 1 for each team; the number also tells the drawer which place the pusher has.
      if (++suka[a.tim] <= MAKS_PENDORONG_TAMPIL) gambarKhusus(ctx, a, suka[a.tim]);
    }
  }

  return { gambarAktor, kumpulTegak, gambarUdara, label: buatLabelPendorong(inti, host) };
}
