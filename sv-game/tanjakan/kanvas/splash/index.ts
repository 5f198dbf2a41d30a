/*
 * Runs the life of the big gift cards from the gift to the drawn frame. A gift joins the showing
 * card of its kind, starts a card on a free side, or waits in that side's queue; a duel pushes its
 * own cards in. Time moves only through perbarui, which ages cards and queues by the seconds it is
 * given, while drawing leaves the timing alone. Everything shares the card list and the two queues
 * held in the closure, and a card that is leaving stays in the list until its time is up.
 */
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { antrekanGift, ikutPatungan } from '../../../runtime/terbesar';
import { bulatkan } from '../../../shared/bersih/saring';
import { ADEGAN_25 } from '../../../shared/tanjakan/adegan-25d';
import { PERAN_25 } from '../../../shared/tanjakan/kanvas-25d';
import { AKSI_TANJAKAN } from '../../../shared/tanjakan/tabel';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { namaAksi25, potongNama } from '../../hud/ikon';
import type { KabarGift, PerTim } from '../../tipe';
import { ada } from '../aset';
import { terapkanElemenBaru } from '../elemen';
import { formatAngka, NAMA_TIM, TANDA_TIM } from '../gambar/nilai';
import { RENDER_25 } from '../render';
import { cariKotakWidget } from '../widget';
import { lukisKartu, lukisVs } from './lukis';
import { type Kartu, type Kiriman, kartuAktif, LAMA_KELUAR, LAMA_MASUK } from './tipe';

export interface OpsiKartuSplash {
  G?: { skala?(): number };
  guncang?(kuat: number): void;
  kilat?(kuat: number, warna: string): void;
}

export interface AduBerkartu {
  kartu?: readonly { tim: string; kind: string; n?: number; by?: string }[];
}

export type KartuSplash = ReturnType<typeof buatKartuSplash>;

/** Seconds. */
const UMUR = { 4: 2.5, 5: 3.1, adu: 2.9 };
const TAMBAH_UMUR = 0.6;
const TUNGGU_MAKS = 2.8;
/**
 * Once something waits, the showing card has at most this long left.
 */
const SISA_BILA_ANTRE = 2.4;
/** So long it takes to read a card, however many wait. */
const TERBACA = 2;
const WARNA_KILAT = { maju: '#FFF2C0', mundur: '#D8ECFF' };

/**
 * A kind without its own big picture borrows that of its alias if it is marked `poles`; undefined
 * means that it gets no gift card.
 */
function kunciGambar(kind: string): string | undefined {
  const peran = PERAN_25[kind];
  return peran?.besar ?? (peran?.poles && peran.alias ? PERAN_25[peran.alias]?.besar : undefined);
}

const meterBawaan = (kind: string, n: number) => Math.abs(AKSI_TANJAKAN[kind]?.dorong ?? 0) * n;

type KirimanTunggu = Kiriman & { tunggu: number };
const meterKiriman = ({ m }: Kiriman) => m;
const buatKiriman = (kind: string): Kiriman => ({ kind, n: 0, m: 0, nama: '', per: new Map(), banyak: new Map() });

/** Takes in gifts, which are the first sender's; the others are only counted. */
function gabung<K extends Kiriman>(ke: K, n: number, m: number, [nama = '', ...lain]: readonly string[]): K {
  ke.n += n;
  ke.m += m;
  if (nama) ke.banyak.set(nama, (ke.banyak.get(nama) ?? 0) + n);
  ikutPatungan(ke, nama, m);
  // Passed on with 0 metres and left out of `banyak`, so belumDibaca does not report them for this
  // gift.
  for (const satu of lain) ikutPatungan(ke, satu, 0);
  return ke;
}

/** Its metres are those of all, but nobody's gifts are counted under another's name. */
const milikNama = ({ nama, n, banyak }: Kiriman) => banyak.get(nama) ?? n;

/**
 * Can cut a card's time but not extend it: at t 1 with dur 2.5, a `sisa` of 2.4 changes nothing.
 */
function perpendek(kartu: Kartu | undefined, sisa: number) {
  if (kartu) kartu.dur = Math.min(kartu.dur, kartu.t + sisa);
}

/** The big cards of big gifts: one a side at a time; further gifts add to it or wait behind it. */
export function buatKartuSplash({ G, guncang, kilat }: OpsiKartuSplash = {}) {
  const daftar: Kartu[] = [];
  const antre: PerTim<KirimanTunggu[]> = { maju: [], mundur: [] };
  let nomor = 0;
  /** How far the look of both sides at once has faded in. */
  let bersama = 0;

  function aktifDi(sisi: Tim): Kartu | undefined {
    for (const kartu of daftar) if (kartu.sisi === sisi && kartuAktif(kartu)) return kartu;
  }

  function susunTeks(kartu: Kartu) {
    const { sisi, kind, adu, nama, per } = kartu;
    const n = milikNama(kartu);
    const kali = n > 1 && !adu ? ` ×${formatAngka(n)}` : '';
    // The named sender is taken off the count of contributors, if he is among them, to give the
    // "+1" for the others.
    const lain = per.size - Number(per.has(nama));
    kartu.judul = adu ? NAMA_TIM[sisi] : `${namaAksi25(kind, sisi).toUpperCase()}!`;
    kartu.pengirim = `${potongNama(nama, 16)}${kali}${lain ? ` +${lain}` : ''}`;
    // The scale is applied to the text alone; `m` stays unscaled, so later gifts can be added to
    // it.
    kartu.meter = adu ? '' : `${TANDA_TIM[sisi]}${formatAngka(kartu.m * (G?.skala?.() ?? 1))} m`;
  }

  // The card takes over the maps of `kiriman` without copying them, so a waiting gift must have
  // left its queue by now, or both would count the next one.
  function mulai(sisi: Tim, kiriman: Kiriman, kunci = kunciGambar(kiriman.kind) ?? `${sisi}4`, adu = false) {
    const tingkat = kunci.endsWith('5') ? 5 : 4;
    const umur = { t: 0, sejak: 0, dur: UMUR[adu ? 'adu' : tingkat] };
    const awal = { ...umur, pop: 0, kena: false, judul: '', pengirim: '', meter: '' };
    const kartu: Kartu = { ...kiriman, id: ++nomor, sisi, kunci, tingkat, adu, ...awal };
    susunTeks(kartu);
    daftar.push(kartu);
  }

  /** False when the caller has to show its own card. `meter` are display metres; NaN counts as not given. */
  function besar(
    kind: string,
    n = 1,
    names: readonly string[] | string = [],
    golongan = '',
    _ev = '',
    meter = Number.NaN,
  ): boolean {
    const kunci = kunciGambar(kind);
    // Checked before anything is counted, so a refused gift leaves no trace here and the caller
    // can show it whole.
    if (!kunci || !ada(`splash.${kunci}`) || !cariKotakWidget('splash')) return false;
    const sisi = golongan === 'musuh' ? 'mundur' : 'maju';
    const semua = typeof names === 'string' ? [names] : names;
    const m = Number.isFinite(meter) ? Math.abs(meter) : meterBawaan(kind, n);
    const kini = aktifDi(sisi);
    // A duel's card takes in no gifts; one of the same kind waits behind it.
    if (kini?.kind === kind && !kini.adu) {
      const { nama, dur, tingkat } = kini;
      gabung(kini, n, m, semua);
      susunTeks(kini);
      kini.pop = 1;
      // A new name has to be read from the start, so its reading time begins now.
      if (kini.nama !== nama) kini.sejak = kini.t;
      // At t 1 with dur 2.5 on a card of 2.5 s, the same name gives 3.1 and a new name 3.5. The
      // first limit keeps a stream of gifts from piling up more than one full life.
      kini.dur = Math.min(kini.t + UMUR[tingkat], dur + (kini.nama === nama ? TAMBAH_UMUR : UMUR[tingkat]));
      return true;
    }
    const kiriman = antre[sisi].find((satu) => satu.kind === kind) ?? { ...buatKiriman(kind), tunggu: 0 };
    gabung(kiriman, n, m, semua);
    // With others waiting, even a free side does not start this one at once, or it would overtake
    // them. One found in the queue has already grown by gabung and must not be queued twice.
    if (!kini && !antre[sisi].length) mulai(sisi, kiriman);
    else if (!antre[sisi].includes(kiriman)) antrekanGift(antre[sisi], kiriman, meterKiriman, ({ tunggu }) => tunggu);
    perpendek(kini, SISA_BILA_ANTRE);
    return true;
  }

  /** A duel's two cards take the place of whatever shows. */
  function aduVS(adu: AduBerkartu | null | undefined): boolean {
    if (!adu?.kartu || !cariKotakWidget('splash')) return false;
    // Each started card raises `nomor`, so a higher number at the end means that at least one side
    // had a picture.
    const sebelum = nomor;
    for (const { tim, kind, n, by = '' } of adu.kartu) {
      const sisi = tim === 'mundur' ? 'mundur' : 'maju';
      // A kind of the other side, or one without a big picture, gets the side's general one.
      const kunci = (PERAN_25[kind]?.tim === sisi && PERAN_25[kind].besar) || `${sisi}4`;
      if (!ada(`splash.${kunci}`)) continue;
      // Leaves just the time of the exit, so the old card slides out while the new one comes in.
      perpendek(aktifDi(sisi), LAMA_KELUAR);
      mulai(sisi, gabung(buatKiriman(kind), n || 1, meterBawaan(kind, n || 1), [by]), kunci, true);
    }
    return nomor > sebelum;
  }

  function majukan(kartu: Kartu, dt: number) {
    // Behind the announcement of a special move nobody can read it. A duel's cards keep the duel's time.
    if (ADEGAN_25.jurus !== null && !kartu.adu) return;
    kartu.t += dt;
    kartu.pop = Math.max(0, kartu.pop - 4 * dt);
    // `kena` lets the card shake the screen once, when 60% of its entry is done.
    if (kartu.kena || kartu.t < 0.6 * LAMA_MASUK) return;
    kartu.kena = true;
    guncang?.(kartu.tingkat === 5 ? 0.45 : 0.28);
    if (kartu.tingkat === 5) kilat?.(0.22, WARNA_KILAT[kartu.sisi]);
  }

  function majukanAntrean(sisi: Tim, dt: number) {
    const barisan = antre[sisi];
    if (!barisan.length) return;
    for (const satu of barisan) satu.tunggu += dt;
    const kini = aktifDi(sisi);
    // A free side takes the front of the queue at once. Otherwise the front must have waited over
    // 2.8 s and the present name must have stood for 2 s before the card is sent off.
    if (!kini) mulai(sisi, barisan.splice(0, 1)[0]);
    else if (barisan[0].tunggu > TUNGGU_MAKS && kini.t - kini.sejak >= TERBACA) perpendek(kini, LAMA_KELUAR);
  }

  function perbarui(dt: number) {
    for (const kartu of daftar) majukan(kartu, dt);
    // Backwards, so that removing a card does not skip the next. It comes before the queues, which
    // then see the side as it is now.
    for (let i = daftar.length - 1; i >= 0; i--) if (daftar[i].t >= daftar[i].dur) daftar.splice(i, 1);
    for (const sisi of DAFTAR_TIM) majukanAntrean(sisi, dt);
    // Closes a share of the gap each step, 0.3 of it at 0.05 s; the limit of 1 keeps a long frame
    // from overshooting.
    bersama += ((aktifDi('maju') && aktifDi('mundur') ? 1 : 0) - bersama) * Math.min(1, 6 * dt);
  }

  function lukis(ctx: Ctx) {
    const kotak = cariKotakWidget('splash');
    if (!kotak) return;
    for (const kartu of daftar) lukisKartu(ctx, kartu, kotak, bersama);
    const maju = aktifDi('maju');
    const mundur = aktifDi('mundur');
    if (maju && mundur && bersama > 0.02) lukisVs(ctx, kotak, bersama, maju.adu || mundur.adu);
  }

  /** What each sender gave whom no card has named yet, or too briefly. */
  function belumDibaca(): KabarGift[] {
    // `terbaca` is the one name to leave out, because it has been on show long enough.
    const kabar = (sisi: Tim, { kind, per, banyak }: Kiriman, terbaca = '') =>
      [...banyak].flatMap(([by, n]) => (by === terbaca ? [] : { kind, n, by, sisi, meter: per.get(by) ?? 0 }));
    // Duel cards stand for no new gifts, so they are not reported.
    const tampil = daftar.filter(({ adu }) => !adu);
    return [
      ...tampil.flatMap((kartu) => kabar(kartu.sisi, kartu, kartu.t - kartu.sejak < TERBACA ? '' : kartu.nama)),
      ...DAFTAR_TIM.flatMap((sisi) => antre[sisi].flatMap((satu) => kabar(sisi, satu))),
    ];
  }

  return {
    besar,
    aduVS,
    perbarui,
    belumDibaca,
    gambar(ctx: Ctx): boolean {
      const kotak = daftar.length ? cariKotakWidget('splash') : null;
      if (!kotak) return false;
      const { W, H } = RENDER_25;
      terapkanElemenBaru(ctx, 'kartu', (kotak.x + kotak.w / 2) / W, (kotak.y + kotak.h / 2) / H, lukis);
      return true;
    },
    bersihkan() {
      // Emptied in place, as the closures hold these very arrays. `nomor` runs on, so ids are not
      // used twice.
      daftar.length = antre.maju.length = antre.mundur.length = bersama = 0;
    },
    aktif: () => daftar.length > 0,
    keadaan: () => ({
      tampil: daftar.map((kartu) => {
        const { id, sisi, kunci, kind, nama, m, adu, t } = kartu;
        return { id, sisi, kunci, kind, nama, n: milikNama(kartu), m, adu, t: bulatkan(t, 2) };
      }),
      antre: { maju: antre.maju.length, mundur: antre.mundur.length },
    }),
  };
}
