/*
 * Joins a version's core and its `beda` with the shared engine into the game object that the page
 * drives. An action goes through `kirim` into the bus, waits there until `serap` hands it to the
 * core at the next step, and shows when `render` draws the state `S` that `langkahTangga` has
 * moved. Core and engine work on the same `S` and track, so the core must be made with `opsiInti`
 * before `rakitGame` gets it.
 */
import { jalankanPemanasan } from '../../runtime/kanvas/pemanasan';
import { ukurPanggung } from '../../runtime/kanvas/ukur-panggung';
import { buatPeta } from '../../runtime/keadaan/jepit';
import { bacaTeks, tulisTeks } from '../../runtime/penyimpanan';
import { penyimpananAkun } from '../../runtime/penyimpanan-akun';
import { bersihkanBarisPanduan } from '../../shared/aturan/baris-panduan';
import { adalahRekam, ambilMilik, keRekam } from '../../shared/bersih/saring';
import { ATURAN_TANGGA_BAWAAN } from '../../shared/tangga/aturan';
import { cleanOverlayTangga, OVERLAY_BAWAAN_TANGGA } from '../../shared/tangga/overlay';
import { pasangEfek } from '../efek';
import { pindahLangsung } from '../efek/ronde';
import { tambahBanner } from '../hud/banner';
import type { IntiTangga, OpsiInti } from '../inti/tipe';
import { konteksTangga, presetKualitas, resetVisual, keadaanTangga as S } from '../keadaan';
import { INDEKS_KUALITAS, PRESET_KUALITAS } from '../kualitas';
import { aturJatahPartikel } from '../partikel';
import { panaskanIkon } from '../seni/ikon';
import type { Ctx } from '../seni/kanvas';
import { tanpaCacheTeks, teksGaris } from '../seni/teks';
import { pasangSinema } from '../sinema';
import { panaskanGarisLuar, potretKartu, pulihkanKartu, splashDemo } from '../splash';
import { LANGKAH_DT, LEBAR, TINGGI } from '../tetapan';
import { buatSkenario } from '../uji/skenario';
import { gambarFrame } from './bingkai';
import { langkahTangga } from './langkah';
import { statUmum } from './stat';
import type { BedaGame, GameTangga, OpsiGame } from './tipe';

/** Both versions count on the same counter. */
const KUNCI_WIN = 'sv-tangga-win';

/** What a version builds its core with: the engine's own state and track. */
export const opsiInti = ({ aturan = ATURAN_TANGGA_BAWAAN }: OpsiGame): OpsiInti => ({
  aturan,
  S,
  jalur: konteksTangga.J,
});

function pasangMesin(inti: IntiTangga, { kanvas, suara = null, kualitas }: OpsiGame): Ctx {
  const ctx = kanvas.getContext('2d')!;
  Object.assign(konteksTangga, { kanvas, ctx, inti, suara });
  konteksTangga.ov = cleanOverlayTangga(OVERLAY_BAWAAN_TANGGA);
  konteksTangga.kurangGerak = matchMedia('(prefers-reduced-motion: reduce)').matches;
  // The preset is held as an index, and a missing or unknown name falls back to `sedang`. It has
  // to be `??`, since 0 is a valid index that `||` would discard.
  S.kualitas = ambilMilik(INDEKS_KUALITAS, kualitas) ?? INDEKS_KUALITAS.sedang;
  S.kt = buatPeta();
  S.fotoNama = new Map();
  S.aset = null;
  resetVisual();
  pasangEfek(inti);
  pasangSinema(inti);
  suara?.pasang(inti, S);
  panaskanGarisLuar();
  return ctx;
}

function buatPenghitungWin(inti: IntiTangga, disimpan: boolean) {
  const penyimpanan = disimpan ? penyimpananAkun() : null;
  const simpan = () => tulisTeks(penyimpanan, KUNCI_WIN, String(S.win));
  return {
    simpan,
    muat() {
      const win = Number(bacaTeks(penyimpanan, KUNCI_WIN));
      // Without storage, as on a test or demo page, the core's counter is left alone; stored text
      // that is no number is ignored too.
      if (penyimpanan && Number.isFinite(win)) inti.setWin(win);
    },
    ganti(win: number) {
      inti.setWin(win);
      simpan();
    },
  };
}

/** What the settings and the team messages do. */
function operasiSetelan(inti: IntiTangga, beda: BedaGame, { antarmuka }: OpsiGame) {
  let pertama = true;
  let gabungTerakhir = '';
  return {
    atur({ aturan }) {
      if (!adalahRekam(aturan)) return;
      // Read before `atur` puts the new rules in force, or there would be no old shape to compare
      // with.
      const { bentuk } = S.A;
      if (inti.atur(aturan).bentuk !== bentuk) pindahLangsung();
    },
    setOverlay(overlay, items) {
      // Laid over the overlay in force, so a message with one field leaves the others as they
      // were.
      if (adalahRekam(overlay)) konteksTangga.ov = cleanOverlayTangga({ ...konteksTangga.ov, ...overlay });
      antarmuka?.setOverlay(konteksTangga.ov, bersihkanBarisPanduan(items));
    },
    setCara: (cara) => antarmuka?.setCara(cara),
    setTim(pesan) {
      if (adalahRekam(pesan.cara)) antarmuka?.setCara(pesan.cara);
      const baru = adalahRekam(pesan.baru) ? pesan.baru : null;
      // The id is the viewer's, so only the team tells a change of sides from a repeated notice.
      const tanda = baru ? `${baru.id}|${baru.tim}` : gabungTerakhir;
      // A repeat goes on with null in place of `baru`. A notice without a viewer keeps the last
      // mark, so `Sari|maju` is still known as a repeat after it.
      beda.terimaTim(pesan, tanda === gabungTerakhir ? null : baru, pertama);
      gabungTerakhir = tanda;
      pertama = false;
    },
    koinPenonton(nama, koin) {
      if (nama) S.kt[nama] = Math.max(0, Number(koin) || 0);
    },
  } satisfies Partial<GameTangga>;
}

function panaskan(ctx: Ctx, { tugas, huruf, ukuran }: BedaGame['pemanasan']) {
  const tulis = (px: number) => () => tanpaCacheTeks(() => teksGaris(ctx, huruf, LEBAR / 2, TINGGI / 2, px, '#FFFFFF'));
  const semua = [panaskanIkon, ...(tugas?.(ctx) ?? []), () => splashDemo(ctx), ...ukuran.map(tulis)];
  return jalankanPemanasan(ctx, LEBAR, semua);
}

/** Joins the engine and a version's core, made with `opsiInti`, into the game. A page has one. */
export function rakitGame<Inti extends IntiTangga>(inti: Inti, beda: BedaGame, opsi: OpsiGame): GameTangga<Inti> {
  const { kanvas, bus, antarmuka, kendali } = opsi;
  const ctx = pasangMesin(inti, opsi);
  const win = buatPenghitungWin(inti, opsi.simpanWin ?? true);
  win.muat();
  for (const akhir of ['menang', 'kalah'] as const) {
    // The counter is stored before the result is passed on, so an error in `onHasil` cannot cost
    // it.
    inti.on(akhir, (hasil) => {
      win.simpan();
      S.onHasil?.(hasil);
    });
  }

  function serap() {
    const semua = bus.drain();
    if (!semua) return;
    for (const entri of semua) {
      const aksi = beda.bacaKunci(entri);
      if (!aksi) continue;
      inti.terimaGift({ ...aksi, n: entri.n, per: entri.per, by: entri.names[0] ?? '', ev: entri.ev ?? '' });
      game.onGift?.(entri);
    }
  }

  function step(dt: number) {
    S.splashFrame = 0;
    aturJatahPartikel();
    // Comes before the scenario and the rules, so a gift already counts in the tick that takes it
    // out of the bus.
    serap();
    game.skenario.update();
    langkahTangga(inti, beda, dt, kendali?.ambil());
  }

  function render() {
    gambarFrame(ctx, beda.lapis);
    antarmuka?.fotoLencana(S.rayakan > 0 ? null : S.fotoChip);
    antarmuka?.beriJalan(S.splash.length > 0, S.sinema?.jeda === true);
    // Taken out of `S` before it runs, so that the callback can register another for the next
    // frame without having it wiped.
    const menunggu = S.setelahRender;
    S.setelahRender = null;
    menunggu?.();
  }

  const ukur = () => ukurPanggung(kanvas, presetKualitas(), antarmuka);

  function setKualitas(level: unknown) {
    // A name and an index both fit: `tinggi` and 2 are the same preset. Anything else changes
    // nothing and gets the present name back.
    const indeks = PRESET_KUALITAS.findIndex(({ nama }, i) => level === nama || level === i);
    if (indeks >= 0) {
      const berubah = indeks !== S.kualitas;
      S.kualitas = indeks;
      ukur();
      // The page answers this by loading pictures and warming up again, which setting the same
      // quality twice must not cause.
      if (berubah) game.onKualitas?.(presetKualitas());
    }
    return presetKualitas().nama;
  }

  // The functions above use `game` before it exists, which works as long as none of them runs
  // until this statement is done. For the same reason the scenario gets a function and not the
  // object.
  const game: GameTangga<Inti> = {
    ...{ G: S, S, inti, onGift: null, onKualitas: null, serap, step, render, ukur, setKualitas },
    ...{ status: inti.status, tertunda: inti.tertunda, rondeBaru: inti.rondeBaru, ke: inti.ke, banner: tambahBanner },
    ...operasiSetelan(inti, beda, opsi),
    potret: () => ({ ...inti.potret(), kartu: potretKartu() }),
    dariPotret(potret) {
      // When the core refuses a stored round, the cards stay as they are.
      if (!inti.dariPotret(potret)) return false;
      pulihkanKartu(keRekam(potret).kartu);
      return true;
    },
    skenario: buatSkenario(() => game),
    kirimAksi: (aksi) => beda.masukkan(bus, aksi),
    kirim: (kind, n, by, ev, av, koin, kg) => beda.masukkan(bus, { kind, n, by, ev, av, koin, kg }),
    maju(detik = 1) {
      // Time passes in whole ticks, with one frame at the end however long it was. Rounding keeps
      // a quotient just below a whole number from losing a tick.
      for (let tick = Math.round(detik / LANGKAH_DT); tick > 0; tick--) step(LANGKAH_DT);
      render();
      return inti.status();
    },
    pulihVisual(judul = 'LANJUT', baris = `Ronde ${S.ronde} dilanjutkan`) {
      pindahLangsung();
      tambahBanner(judul, baris, '#2CC8EE', 1.6, 'kecil');
    },
    setelahMuat(laporan) {
      S.aset = laporan ?? { ok: 0, gagal: [], gagalAudio: [], batasWaktu: true };
      // The sky may have been painted before the pictures came, so the next frame has to paint it
      // anew.
      S.latarKunci = null;
      antarmuka?.asetSiap();
    },
    pemanasan: () => panaskan(ctx, beda.pemanasan),
    resetPenuh() {
      game.skenario.bersih();
      inti.resetPenuh();
      win.muat();
    },
    resetWin() {
      S.streak = 0;
      win.ganti(0);
    },
    bacaSimpan: win.muat,
    winManual: (delta) => win.ganti(S.win + (Number(delta) || 0)),
    statPanel() {
      const baris = statUmum(inti);
      // A line of the version replaces the common one with the same key, in its old place; new
      // keys come last.
      return Object.values({ ...baris, ...beda.stat?.(baris) }).join('\n');
    },
  };

  pindahLangsung();
  if (opsi.demo) game.skenario.demo(true);
  S.mulaiT = S.now;
  return game;
}
