/*
 * Puts the parts of the game together and drives them. `step` moves gifts from the bus into the
 * simulation, advances it and hands its events to `tanganiKejadian`; `render` draws the frame and
 * may lower the quality if frames have been slow for long. The parts meet in one `pentas` object,
 * in which `S` is the simulation's state and `G` that of the show around it. Settings from outside
 * are cleaned here before they reach the parts.
 */
import { potongTeks } from '../../runtime/keadaan/jepit';
import { keRekam, type Rekam, saringInt } from '../../shared/bersih/saring';
import { bersihkanOverlayPentoldaki, type OverlayPentoldaki } from '../../shared/pentoldaki';
import { buatBarisanPentoldaki } from '../barisan';
import { buatDuniaPentoldaki } from '../dunia';
import { buatEfekPentoldaki } from '../efek';
import type { CaraPentoldaki, KomentarPentoldaki } from '../hud';
import { BELUM_PERNAH, buatIntiPentoldaki, type InteraksiPentoldaki, LANGKAH_PENTOLDAKI } from '../inti';
import { buatKameraPentoldaki } from '../kamera';
import { buatRaksasaPentoldaki } from '../raksasa';
import {
  bersihkanKualitasPentoldaki,
  HEMAT_PENTOLDAKI,
  KUALITAS_PENTOLDAKI,
  type KualitasPentoldaki,
  TATA_LAYAR_PENTOLDAKI,
} from '../rupa';
import { alirkanBanjir, buatAlatUji, tulisStat } from './alat-uji';
import { tanganiKejadian } from './kejadian';
import { buatPelukis } from './lukis';
import { type JembatanPotret, potretData, pulihkan } from './potret';
import { muatSeniTema, sesuaikanSeni } from './seni';
import { buatPemutarTekanan } from './tekanan';
import type { KeadaanGamePentoldaki, OpsiGamePentoldaki, PentasPentoldaki } from './tipe';

export { GELOMBANG_KEDUA, gelombangPertama } from './seni';

const PANJANG_KATA = 24;

/**
 * The order follows what each part needs: the world takes its length from the simulation's rules,
 * the line-ups take world and simulation, the effects take the line-ups, and the giants take
 * effects and camera. A demo forces the automatic mode even without `otomatis`.
 */
function rakit({ hud, suara, aturan, kualitas, demo = false, otomatis = false }: OpsiGamePentoldaki): PentasPentoldaki {
  const G: KeadaanGamePentoldaki = {
    fps: 0,
    tv: 0,
    kualitas: bersihkanKualitasPentoldaki(kualitas),
    onHasil: null,
    setelahRender: null,
    banjir: 0,
    banjirSisa: 0,
    banjirI: 0,
    banjirKind: null,
    portal: null,
    nyebur: false,
    hematT: 0,
    seni: '',
    sinemaSelesaiT: BELUM_PERNAH,
  };
  const inti = buatIntiPentoldaki({ aturan, otomatisPaksa: otomatis || demo, pintar: demo });
  const dunia = buatDuniaPentoldaki({ panjang: inti.S.A.panjang });
  const kam = buatKameraPentoldaki(dunia);
  const barisan = buatBarisanPentoldaki({ dunia, inti });
  const efek = buatEfekPentoldaki(dunia, barisan, KUALITAS_PENTOLDAKI[G.kualitas]);
  const raksasa = buatRaksasaPentoldaki({ dunia, efek, kamera: kam });
  return { G, S: inti.S, inti, dunia, kam, barisan, efek, raksasa, hud, suara };
}

/**
 * Passes on only what is usable. A word that comes out empty is left out, so it cannot overwrite
 * the one in the HUD. `komentar` is tested by type, because false is a valid choice and would fail
 * a test like that of the words.
 */
function bersihkanCara(masuk: unknown): Partial<CaraPentoldaki> {
  const { komentar, ...kata } = keRekam(masuk);
  const kataMaju = potongTeks(kata.kataMaju, PANJANG_KATA);
  const kataMundur = potongTeks(kata.kataMundur, PANJANG_KATA);
  return {
    ...(kataMaju && { kataMaju }),
    ...(kataMundur && { kataMundur }),
    ...(typeof komentar === 'boolean' && { komentar }),
  };
}

function interaksi({ S, inti, efek, suara }: PentasPentoldaki, masuk: InteraksiPentoldaki) {
  const hasil = inti.interaksi(masuk);
  // The scene needs a kind, at least one action, a phase of 'main' and a caller who did not pass
  // `dorong: false`; leaving `dorong` out counts as yes. A like gets its scene without the sound.
  if (hasil?.kind && hasil.aksi > 0 && masuk.dorong !== false && S.fase === 'main') {
    efek.mulaiAksi(hasil.kind, hasil.aksi);
    if (masuk.jenis !== 'like') suara?.main('khusus', 1, { tim: hasil.tim, kind: hasil.kind });
  }
  return hasil;
}

export type GamePentoldaki = ReturnType<typeof buatGamePentoldaki>;

/** The whole game on one canvas: `step` runs the simulation and passes its events on, `render` draws a frame. */
export function buatGamePentoldaki(opsi: OpsiGamePentoldaki) {
  const { kanvas, bus, kendali, manual } = opsi;
  const pentas = rakit(opsi);
  const { G, S, inti, kam, efek, barisan, hud, suara } = pentas;
  const pelukis = buatPelukis(kanvas, pentas);
  const tekanan = buatPemutarTekanan(kendali, inti);
  // With a forced quality, in manual mode and in a demo, slow frames do not change the quality.
  const berhemat = !(opsi.kualitasPaksa || manual || opsi.demo);
  let overlay = bersihkanOverlayPentoldaki();
  let persenAtas = 0;

  const serap = () => inti.terima(bus.drain());
  const ukur = () => pelukis.ukur(persenAtas / 100);

  function tangani() {
    const kejadian = inti.kuras();
    if (kejadian) for (const satu of kejadian) tanganiKejadian(pentas, satu);
  }

  // The order matters. The flood fills the bus before `serap` empties it, input is taken before
  // `inti.langkah`, and the events are fetched last, so that gifts, jumps and their effects all
  // belong to the same step.
  function step(dt: number) {
    if (G.banjir > 0) alirkanBanjir(G, bus, dt);
    serap();
    // In manual mode a waiting press is a jump at once; otherwise `tekanan` handles the presses,
    // and `render` tells it when a frame has been drawn.
    if (!manual) tekanan.langkah(dt);
    else if (kendali.ambil()) inti.lompat();
    inti.langkah(dt);
    tangani();
  }

  function setKualitas(level: unknown) {
    const kualitas = bersihkanKualitasPentoldaki(level);
    // A level that the cleaning had to change was not valid and is ignored, instead of becoming
    // the default. `atur` relies on this when it passes on a missing `kualitas`.
    if (kualitas !== level) return;
    G.kualitas = kualitas;
    efek.setKualitas(KUALITAS_PENTOLDAKI[kualitas]);
    hud.setKualitas(kualitas);
    sesuaikanSeni(pentas);
    ukur();
  }

  // Adds up the time for which the frame rate stays under the limit; one good reading, or a rate
  // of 0, starts it over. A drop goes one level down, from 'tinggi' to 'sedang' to 'rendah', and
  // the next needs the full time again. Nothing here raises the level.
  function hemat(detik: number) {
    G.hematT = G.fps > 0 && G.fps < HEMAT_PENTOLDAKI.fps ? G.hematT + detik : 0;
    if (G.hematT < HEMAT_PENTOLDAKI.lama) return;
    G.hematT = 0;
    if (G.kualitas !== 'rendah') setKualitas(G.kualitas === 'tinggi' ? 'sedang' : 'rendah');
  }

  function render(detik = LANGKAH_PENTOLDAKI) {
    if (berhemat) hemat(detik);
    pelukis.bingkai(detik);
    tekanan.tergambar();
    // Called last, so the hook finds the finished frame on the canvas.
    G.setelahRender?.();
  }

  // Takes any value and returns the whole percentage that is now in force. HUD and canvas must
  // both learn of it, or their layouts would part.
  function setAtas(persen: unknown): number {
    persenAtas = saringInt(persen, 0, 100 * TATA_LAYAR_PENTOLDAKI.atasMaks, 0);
    hud.setAtas(persenAtas);
    ukur();
    return persenAtas;
  }

  function setOverlay(saklar: unknown): OverlayPentoldaki {
    overlay = bersihkanOverlayPentoldaki(saklar);
    hud.setOverlay(overlay);
    // Measuring again is left out when the space at the top stays the same.
    if (overlay.ruangAtas !== persenAtas) setAtas(overlay.ruangAtas);
    return overlay;
  }

  function atur({ aturan, kualitas }: Rekam = {}) {
    if (aturan) inti.atur(aturan);
    setKualitas(kualitas);
    // Read after `inti.atur`, so that the sound follows the new rules.
    suara?.atur(S.A.suara);
  }

  /** From now on the themes' sprites follow the rounds. */
  function pakaiSeni(kualitas: KualitasPentoldaki = 'sedang') {
    G.seni = kualitas;
    sesuaikanSeni(pentas);
    muatSeniTema(pentas, S.tema);
  }

  // Sound and HUD get the starting values here, as nobody has to call `atur` or `setKualitas`.
  suara?.atur(S.A.suara);
  hud.setKualitas(G.kualitas);

  // These are handed out without a wrapper and are then called on another object, so they must not
  // count on `this` being `inti`.
  const { besar, daftarkan, rondeBaru, winManual, resetWin, tahan, tahanMulai, tertunda } = inti;
  return {
    ...{ G, S, inti, kam, efek, barisan },
    ...{ step, render, ukur, serap, atur, setKualitas, pakaiSeni, setAtas, setOverlay },
    ...{ besar, daftarkan, rondeBaru, winManual, resetWin, tahan, tahanMulai, tertunda },
    // A function, because `setOverlay` puts a new object in place of the old one.
    overlay: () => overlay,
    setCara: (cara: unknown) => hud.setCara(bersihkanCara(cara)),
    interaksi: (masuk: InteraksiPentoldaki) => interaksi(pentas, masuk),
    komentar: (komentar: KomentarPentoldaki) => hud.komentar(komentar, G.tv),
    potretData(jembatan?: JembatanPotret | null) {
      // The cards must know of the gifts that the simulation has taken since the last step.
      tangani();
      return potretData(S, jembatan, hud.belumDibaca());
    },
    pulih: (potret: unknown, jembatan?: JembatanPotret | null) => pulihkan(pentas, potret, jembatan),
    status: () => ({ ...inti.status(), fps: G.fps, kualitas: G.kualitas }),
    statPanel: () => tulisStat(pentas),
    uji: buatAlatUji(pentas),
  };
}
