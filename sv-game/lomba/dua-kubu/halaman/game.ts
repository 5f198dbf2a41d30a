/*
 * Builds the two-camp race as one object that the page, the tools and the service connection all
 * drive. buatPentas makes the shared stage (canvas, core, director, quality, join record), the
 * game's scene is built on that stage, and the common race base supplies the stepping and drawing.
 * In a step the hooks run first, and the director and the scene come after the core. Messages go
 * through normalkan into the core, and the core's 'akhir' event stores the wins and then reports
 * the result. Setters that take unknown values ignore what is not a record.
 */
import { mulaiPanggung } from '../../../runtime/kanvas/panggung';
import { bacaRekam, tulisTeks } from '../../../runtime/penyimpanan';
import { penyimpananAkun } from '../../../runtime/penyimpanan-akun';
import { adalahRekam, ambilMilik, pilihMedan, saringReal } from '../../../shared/bersih/saring';
import { masukanDariAksi, NAMA_TINGKAT_DUAKUBU } from '../../../shared/dua-kubu';
import { buatDasarGameLomba } from '../../mesin/halaman/dasar-game';
import { kosongkanCacheTeksLomba } from '../../mesin/kanvas';
import type { PresetKualitas } from '../../mesin/pentas';
import type { MesinSuaraLomba } from '../../mesin/suara';
import { DETIK_LANGKAH_LOMBA, INDEKS_KUALITAS_LOMBA } from '../../mesin/tetapan';
import { BEDA_DUAKUBU } from '../beda';
import { buatIntiDuaKubu, type HasilDuaKubu, type StatusDuaKubu, sisiSah } from '../inti';
import { buatSutradaraDuaKubu } from '../sutradara';
import { lupakanTeksPas } from '../teks';
import { caraAwal, giftGabung, ubahCara } from './cara';
import type { AdeganDuaKubu, OpsiGameDuaKubu, PentasDuaKubu, ResepGameDuaKubu } from './tipe';

type SuaraGame = Pick<MesinSuaraLomba, 'atur'>;

export type GameDuaKubu<
  Adegan extends AdeganDuaKubu = AdeganDuaKubu,
  Preset extends PresetKualitas = PresetKualitas,
  Suara extends SuaraGame = MesinSuaraLomba,
> = ReturnType<typeof buatGameDuaKubu<Adegan, Preset, Suara>>;

function buatPentas<Preset extends PresetKualitas, Suara>(
  { kanvas, suara = null, demo = false, ...opsi }: OpsiGameDuaKubu<Suara>,
  { id, preset }: ResepGameDuaKubu<unknown, Preset, Suara>,
): PentasDuaKubu<Preset, Suara> {
  const ctx = kanvas.getContext('2d');
  if (!ctx) throw new Error('The race needs a 2D canvas.');
  const beda = BEDA_DUAKUBU[id];
  const inti = buatIntiDuaKubu({ aturan: opsi.aturan, tangga: opsi.tangga, nama: beda.label });
  // Levels count from 1 and the table from 0, so level 1 reads entry 0.
  const aksiNama = (tingkat: number) => NAMA_TINGKAT_DUAKUBU[id][tingkat - 1].nama;
  return {
    kanvas,
    ctx,
    inti,
    S: inti.S,
    sutradara: buatSutradaraDuaKubu(inti, { ...beda.sutradara, aksiNama }),
    suara,
    demo,
    kualitas: ambilMilik<number>(INDEKS_KUALITAS_LOMBA, opsi.kualitas) ?? INDEKS_KUALITAS_LOMBA.sedang,
    // Looked up from kualitas at each read, so a change of quality takes effect at once. A spread
    // copy of this object would freeze the preset of that moment.
    get preset() {
      return preset[this.kualitas];
    },
    fps: 0,
    cara: caraAwal(beda.label),
    ov: { cara: true, caraGift: false },
  };
}

/** The two-camp race's game object: core, director and a game's scene, and what the page and the service call. */
export function buatGameDuaKubu<Adegan extends AdeganDuaKubu, Preset extends PresetKualitas, Suara extends SuaraGame>(
  opsi: OpsiGameDuaKubu<Suara>,
  resep: ResepGameDuaKubu<Adegan, Preset, Suara>,
) {
  const { id, normalkan = (masuk) => masuk } = resep;
  const { simpanWin = false } = opsi;
  const beda = BEDA_DUAKUBU[id];
  const pentas = buatPentas(opsi, resep);
  const { kanvas, ctx, inti, S, sutradara } = pentas;
  const adegan = resep.buatAdegan(pentas);
  const penyimpananWin = simpanWin ? penyimpananAkun() : null;
  const kunciWin = `sv-${id}-dk-win`;
  let kaitLangkah: readonly ((dt: number) => void)[] = [];

  const bacaWin = () => void inti.setWin(bacaRekam(penyimpananWin, kunciWin));
  const tulisWin = () => void tulisTeks(penyimpananWin, kunciWin, JSON.stringify(S.win));
  const terima = (masuk: unknown) => inti.terima(normalkan(masuk));

  function setCara(cara: unknown) {
    if (!adalahRekam(cara)) return;
    // The record is changed and not replaced, so a scene that holds pentas.cara already sees the
    // new values when saatCara runs.
    ubahCara(pentas.cara, cara);
    adegan.saatCara?.();
  }

  const dasar = buatDasarGameLomba<StatusDuaKubu>({
    kanvas,
    ctx,
    inti,
    layar: pentas,
    preset: resep.preset,
    hud: opsi.hud,
    sebelum(dt) {
      // Adding or removing a hook replaces this list and leaves the old one as it was. A hook that
      // takes itself away in mid-step therefore doesn't upset the loop, and one added here first
      // runs in the next step.
      for (const satu of kaitLangkah) satu(dt);
    },
    sesudah: [sutradara.langkah, adegan.langkah],
    gambar() {
      mulaiPanggung(ctx);
      adegan.gambar();
    },
    tutupKomentar: () => adegan.tutupKomentar?.() ?? false,
    tugasPemanasan: adegan.tugasPemanasan,
  });
  // Taken before Object.assign puts the game's own maju on this same object. Read later,
  // dasar.maju would be the wrapper itself, which would then call itself without end.
  const { maju } = dasar;

  const game = Object.assign(dasar, {
    id,
    pentas,
    adegan,
    inti,
    S,
    sutradara,
    simpanWin,
    terima,
    setCara,
    /** A round is over. */
    onHasil: null as ((hasil: HasilDuaKubu) => void) | null,
    /** An action in the kinds of either play mode; null for any other. */
    kirim: (kind: string, n = 1, by = '', ev = '', av = '', koin?: number, kg?: number) =>
      terima(masukanDariAksi({ kind, n, by, ev, av, koin, kg })),
    /** Runs at the start of every step; the result takes it away. */
    tambahKait(satu: (dt: number) => void) {
      kaitLangkah = [...kaitLangkah, satu];
      return () => {
        // Hooks are told apart by identity: a function added twice goes completely with the first
        // removal.
        kaitLangkah = kaitLangkah.filter((lain) => lain !== satu);
      };
    },
    maju: beda.selaluMelangkah
      ? (detik = 0, gambar?: boolean) => maju(Math.max(detik, DETIK_LANGKAH_LOMBA), gambar)
      : maju,
    /** Takes `duakubu` and `suara` of a game's rules. */
    atur(aturan: unknown) {
      if (!adalahRekam(aturan)) return S.A;
      const { duakubu, suara } = aturan;
      if (adalahRekam(duakubu)) inti.atur(duakubu);
      // A ladder within the rules also renews the join gifts, since these are read off its steps.
      // A ladder that comes through aturTangga alone leaves the gifts as they are.
      if (adalahRekam(duakubu) && adalahRekam(duakubu.tangga)) {
        inti.aturTangga(duakubu.tangga);
        setCara(giftGabung(duakubu.tangga));
      }
      if (adalahRekam(suara)) {
        pentas.suara?.atur(suara);
        adegan.aturSuara?.(suara);
      }
      return S.A;
    },
    aturTangga: inti.aturTangga,
    aturAnggota: inti.aturAnggota,
    setOverlay(overlay: unknown) {
      if (!adalahRekam(overlay)) return;
      // Only these two switches are taken over, whatever else the cleaned overlay holds.
      Object.assign(pentas.ov, pilihMedan(resep.cleanOverlay(overlay), 'cara', 'caraGift'));
      adegan.saatCara?.();
    },
    status: () => ({ ...inti.status(), fps: Math.round(pentas.fps) }),
    rondeBaru: inti.rondeBaru,
    bacaSimpan: bacaWin,
    resetWin() {
      inti.resetWin();
      tulisWin();
    },
    winManual(tim: unknown, delta: unknown) {
      if (!beda.winManual || !sisiSah(tim)) return;
      // The core gets a new total, not a difference: 3 wins and a delta of -1 hand it 2. The other
      // team isn't named in the call.
      inti.setWin({ [tim]: S.win[tim] + saringReal(delta, -1e9, 1e9, 0) });
      tulisWin();
    },
    bersihTeks() {
      kosongkanCacheTeksLomba();
      lupakanTeksPas();
      adegan.bersihTeks?.();
    },
  });

  // The stored wins must be in the core before a round can end, or the first 'akhir' would write a
  // tally without them.
  bacaWin();
  inti.on('akhir', ({ hasil }) => {
    // The wins are stored before the listener is called, so an error in the listener can't lose
    // them. onHasil is looked up at that moment, which lets the page set it long after the game
    // was built.
    tulisWin();
    game.onHasil?.(hasil);
  });
  return game;
}
