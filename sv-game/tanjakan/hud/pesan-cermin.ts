/*
 * Turns untyped messages about a mirrored HUD into values the HUD can take. Small cleaners with
 * defaults and limits are combined into shapes for the running state and for a round's result.
 * One-off calls instead go through a table that cleans each argument by position and then calls
 * the matching HUD method. Nothing reaches the HUD from here without passing one of these
 * cleaners.
 */
import { jepitNilai, NAMA_MAKS } from '../../runtime/keadaan/jepit';
import {
  type Bentuk,
  bentuk,
  boolean,
  bulat,
  daftar,
  pecahan,
  pilihan,
  rekamBila,
  rekamDari,
  teks,
} from '../../shared/bersih/bentuk';
import { adalahRekam, ambilMilik, keRekam } from '../../shared/bersih/saring';
import { FASE_RONDE, GOLONGAN_TIM, HASIL_RONDE } from '../../shared/tanjakan/tabel';
import { DAFTAR_TIM } from '../../shared/tim';
import { bersihkanKeadaanJoin } from '../keadaan-join';
import type { DataHasil, HudTanjakan, KeadaanHud } from '../tipe';
import { keadaanDemo } from './demo';

// What a mirrored game says of its HUD. It comes over the service, and from whatever version of the game page runs.

const angka = (bawaan = 0) => pecahan(bawaan, { min: -1e12, maks: 1e12 });
const hitungan = bulat(0, { min: 0, maks: 1e9 });
const ronde = bulat(0, { min: 0, maks: 1e7 });
/**
 * May be negative, unlike the other whole numbers here, since wins can also be taken away.
 */
const win = bulat(0, { min: -1e9, maks: 1e9 });
const bagian = (bawaan: number) => pecahan(bawaan, { min: 0, maks: 1 });
const nama = teks('', NAMA_MAKS);
const kata = teks('', 40);
const idEvent = teks('', 80);
const avatar = teks('', 600);
const ya = boolean(false);

const ORANG = bentuk({ nama, m: angka(), av: avatar });
/**
 * The limit of 10 applies to each list on its own: both sides of the board and the others named
 * beside an MVP.
 */
const orang = daftar(rekamBila(ORANG), 10);

const MOMEN = bentuk({
  fase: pilihan(['intro', 'duel', 'hasil'], 'duel'),
  t: angka(),
  sisa: hitungan,
  p: bagian(0),
  sJ: angka(),
  sM: angka(),
  kartu: daftar(
    rekamBila(bentuk({ tim: pilihan(DAFTAR_TIM, 'maju'), by: nama, kind: kata, n: hitungan, ev: idEvent })),
    2,
  ),
  menang: pilihan(['', 'seri', ...DAFTAR_TIM], ''),
  bonus: angka(),
});
/**
 * The default of 0.5 for fm is the middle of its range, so a message without it favours neither
 * end.
 */
const ADU = bentuk({
  on: ya,
  lv: bulat(0, { min: 0, maks: 5 }),
  fm: bagian(0.5),
  mJ: angka(),
  mM: angka(),
  kJ: kata,
  kM: kata,
  nJ: nama,
  nM: nama,
  butuh: hitungan,
  momen: rekamBila(MOMEN),
});

/** What a message leaves out looks as in the demo's first moment. */
const AWAL = keadaanDemo(0);
/**
 * The type on the left makes the compiler report a field that KeadaanHud has and this shape lacks.
 */
const KEADAAN: Bentuk<KeadaanHud> = bentuk({
  fase: pilihan(FASE_RONDE, AWAL.fase),
  faseT: angka(),
  win,
  targetWin: hitungan,
  jarak: angka(AWAL.jarak),
  panjang: angka(AWAL.panjang),
  hp: angka(AWAL.hp),
  hpMax: angka(AWAL.hpMax),
  skala: angka(),
  bensin: angka(AWAL.bensin),
  laju: angka(),
  lajuMaks: pecahan(0, { min: 0, maks: 2000 }),
  finishT: angka(),
  tahan: angka(AWAL.tahan),
  nitroS: angka(),
  perisaiS: angka(),
  lumpurS: angka(),
  ditembok: ya,
  gas: ya,
  tarik: rekamDari(bentuk({ maju: angka(), mundur: angka(), nMaju: hitungan, nMundur: hitungan, gas: ya })),
  adu: rekamBila(ADU),
  papan: rekamBila(bentuk({ live: ya, maju: orang, mundur: orang, tJ: angka(), tM: angka() })),
  mobil: kata,
  // Has a cleaner of its own instead of a shape; whatever is not a record becomes null.
  tim: (masuk) => (adalahRekam(masuk) ? bersihkanKeadaanJoin(masuk) : null),
  ditahan: ya,
});
export const bersihkanKeadaanHud = KEADAAN.bersihkan;

const MVP = bentuk({ nama, av: avatar, m: angka(), nGift: hitungan, ev: idEvent, evN: hitungan, lain: orang });
const HASIL: Bentuk<DataHasil> = bentuk({
  ronde,
  tJ: angka(),
  tM: angka(),
  aduJ: hitungan,
  aduM: hitungan,
  maju: rekamBila(MVP),
  mundur: rekamBila(MVP),
  berikut: rekamDari(bentuk({ ronde, tema: kata })),
  jeda: pecahan(0, { min: 0, maks: 60 }),
  alasan: pilihan(['', 'zonaStart', 'tembokFinis'], ''),
});

/**
 * Takes the arguments as one list, so a missing one arrives as undefined and is cleaned like a
 * wrong one.
 */
export const bersihkanRonde = ([nomor, tema]: readonly unknown[]): Parameters<HudTanjakan['ronde']> => [
  ronde(nomor),
  kata(tema),
];

/**
 * The details are kept only if they hold a record under berikut; otherwise they become null as a
 * whole, not a result filled with defaults.
 */
export const bersihkanHasil = ([hasil, nilaiWin, data]: readonly unknown[]): Parameters<HudTanjakan['hasil']> => [
  pilihan(HASIL_RONDE, '')(hasil),
  win(nilaiWin),
  adalahRekam(keRekam(data).berikut) ? HASIL.bersihkan(data) : null,
];

/**
 * Starts at 1 and not 0, because a call that is played stands for at least one action.
 */
const banyak = bulat(1, { min: 1, maks: 1e9 });
const golongan = pilihan(['', ...GOLONGAN_TIM], '');
/**
 * Accepts a single name as well as a list, so 'Ani' is treated as a list of one; empty names are
 * dropped.
 */
const namaNama = (masuk: unknown) => daftar(nama, 3)(typeof masuk === 'string' ? [masuk] : masuk).filter(Boolean);

type Pemutar = (hud: HudTanjakan, isi: readonly unknown[]) => void;
/** The HUD calls that a mirror plays again. */
const PANGGILAN: Readonly<Record<string, Pemutar>> = {
  toast: (hud, [kind, n, names, g]) => hud.toast(kata(kind), banyak(n), namaNama(names), golongan(g)),
  sorot: (hud, [ev, n, by]) => hud.sorot(idEvent(ev), banyak(n), nama(by)),
  splash: (hud, [kind, n, names, g, ev, meter]) =>
    hud.splash(
      kata(kind),
      banyak(n),
      namaNama(names),
      golongan(g),
      idEvent(ev),
      jepitNilai(meter, Number.NaN, 0, 1e12),
    ),
  winGift(hud, [delta, by, nilaiWin]) {
    // A change that cleans to 0 would announce nothing, so the call is left out.
    if (win(delta) !== 0) hud.winGift(win(delta), nama(by), jepitNilai(nilaiWin, Number.NaN));
  },
  targetCapai: (hud) => hud.targetCapai(),
};

/** Plays one mirrored call; what is none does nothing. */
export function putarPanggilan(hud: HudTanjakan, entri: unknown): void {
  // An entry is a pair of name and argument list: ['sorot', ['e1', 2, 'Ani']] becomes
  // hud.sorot('e1', 2, 'Ani'). A name that yields no player is passed over.
  if (Array.isArray(entri) && Array.isArray(entri[1])) ambilMilik(PANGGILAN, entri[0])?.(hud, entri[1]);
}
