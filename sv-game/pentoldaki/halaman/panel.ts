/*
 * Sets up the test panel and adds two sections of its own to it. The test API is made first,
 * because the buttons of both sections call into it. Gift kinds go to the shared panel as a table
 * and two lists, while free interactions and round settings get buttons built here. The free ones
 * go to the game directly, without passing the bus.
 */
import { buatElemen, buatTombol } from '../../runtime/elemen';
import { type BahanPanel, createDevPanel } from '../../runtime/panel-uji';
import { AKSI_PENTOLDAKI, DAFTAR_KIND_PENTOLDAKI, TIM_PENTOLDAKI } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import type { GamePentoldaki } from '../game';
import type { JenisInteraksiPentoldaki } from '../inti';
import type { KendaliPentoldaki } from './kendali';
import { type BahanUji, pasangUjiPentoldaki, type UjiPentoldaki } from './uji';

/**
 * Keyed by kind. The price is left out for a free kind: a label X at 5 coins reads "X · 5", a free
 * one "X (gratis)".
 */
const EFEK_PANEL_PENTOLDAKI = Object.fromEntries(
  Object.entries(AKSI_PENTOLDAKI).map(([kind, { label, tim, koin, khusus }]) => [
    kind,
    { nama: khusus ? `${label} (gratis)` : `${label} · ${koin}`, g: tim },
  ]),
);

const NAMA_UJI = ['Andi', 'Bunga', 'Cahyo', 'Dinda', 'Eko'];
/**
 * The quality that a click moves on to; three clicks come back to the start.
 */
const KUALITAS_BERIKUT = { rendah: 'sedang', sedang: 'tinggi', tinggi: 'rendah' } as const;

/** A label that is a function is asked again after each click. */
type Tombol = readonly [label: string | (() => string), klik: () => unknown];

const kindTim = (tim: Tim) => DAFTAR_KIND_PENTOLDAKI.filter((kind) => AKSI_PENTOLDAKI[kind].tim === tim);

/**
 * Gives back a heading and its grid, not yet attached; the caller appends them. Each key of
 * `daftar` ends up in its button's `data-pd`.
 */
function bagian(judul: string, daftar: Record<string, Tombol>): HTMLElement[] {
  const tombol = Object.entries(daftar).map(([nama, [label, klik]]) => {
    // A fixed label becomes a function too, so the click handler needs no second case.
    const teks = typeof label === 'string' ? () => label : label;
    const el = buatTombol('', teks(), () => {
      klik();
      // Read after the click has acted, so a switch shows its new state. A promise from `klik` is
      // not awaited.
      el.textContent = teks();
    });
    el.dataset.pd = nama;
    return el;
  });
  return [buatElemen('div', 'dev-judul', judul), buatElemen('div', 'dev-grid', tombol)];
}

function tombolGratis(game: GamePentoldaki, uji: UjiPentoldaki): Record<string, Tombol> {
  // One turn counter for all buttons of the section, whichever is clicked. The sixth click is
  // Andi's again.
  let giliran = 0;
  const lakukan = (jenis: JenisInteraksiPentoldaki, tim: Tim) => () => {
    // The suffix keeps the two teams' viewers apart: Andi for one side, Andi_oy for the other.
    const nama = NAMA_UJI[giliran++ % NAMA_UJI.length] + (tim === 'mundur' ? '_oy' : '');
    // The 5 must match the "×5" in the labels of the like buttons.
    game.interaksi({ jenis, tim, nama, n: jenis === 'like' ? 5 : 1, teks: TIM_PENTOLDAKI[tim].kata });
  };
  return {
    gabung: ['Gabung 10 + 10', () => uji.gabung(10)],
    adu: ['ADU DORONG (30 vs 30)', uji.adu],
    komenMaju: ['Komentar bakso', lakukan('komentar', 'maju')],
    komenMundur: ['Komentar oyen', lakukan('komentar', 'mundur')],
    likeMaju: ['Like ×5 Pembeli', lakukan('like', 'maju')],
    likeMundur: ['Like ×5 Oyen', lakukan('like', 'mundur')],
    followMaju: ['Follow Pembeli', lakukan('follow', 'maju')],
    followMundur: ['Follow Oyen', lakukan('follow', 'mundur')],
    shareMaju: ['Share Pembeli', lakukan('share', 'maju')],
    shareMundur: ['Share Oyen', lakukan('share', 'mundur')],
  };
}

/**
 * The labels for holding and quality are functions, since their text follows the game's state.
 * Both clicks also read that state afresh, so they still toggle rightly after a change made
 * elsewhere, such as by the H key.
 */
const tombolSetel = (game: GamePentoldaki, uji: UjiPentoldaki): Record<string, Tombol> => ({
  keGerbang: ['Ke gerbang', uji.keGerbang],
  keKolam: ['Ke kolam', uji.keKolam],
  akhirMaju: ['Pukulan akhir Pembeli', () => uji.paksaAkhir('maju')],
  akhirMundur: ['Pukulan akhir Oyen', () => uji.paksaAkhir('mundur')],
  tahan: [() => `Tahan ronde: ${game.S.tahan ? 'nyala' : 'mati'}`, () => game.tahan(!game.S.tahan)],
  kualitas: [() => `Kualitas: ${game.G.kualitas}`, () => game.setKualitas(KUALITAS_BERIKUT[game.G.kualitas])],
});

/** The test panel: a button for every kind, for the free interactions and for setting a round up. */
export function pasangPanelPentoldaki(
  wadah: HTMLElement,
  { bus, game, loop, kendali }: BahanUji & { loop: BahanPanel['loop']; kendali: KendaliPentoldaki },
): UjiPentoldaki {
  const uji = pasangUjiPentoldaki({ bus, game });
  createDevPanel(wadah, {
    ...{ bus, game, loop, input: kendali },
    fx: { count: game.efek.jumlah },
    efek: EFEK_PANEL_PENTOLDAKI,
    urut: { bantuan: kindTim('maju'), musuh: kindTim('mundur') },
    judul: {
      bantuan: `${TIM_PENTOLDAKI.maju.nama} (naik ke gerbang)`,
      musuh: `${TIM_PENTOLDAKI.mundur.nama} (turun ke kolam)`,
    },
    kunci: 'Spasi / W / ↑ / klik = LOMPAT · centang "Gas otomatis" = lompat otomatis pintar',
  });
  // The sections go inside the panel's body where there is one, else straight into the container.
  // The lookup has to come after the panel is created.
  const isi = wadah.querySelector('.dev-isi') ?? wadah;
  isi.append(...bagian('Interaksi gratis', tombolGratis(game, uji)), ...bagian('Setel (uji)', tombolSetel(game, uji)));
  return uji;
}
