/*
 * Joins the race core, the gift bus, the drawing hooks and the stored win count into one game
 * object. Gifts enter the bus through `kirim` and wait there until a step drains them into the
 * core; presses are collected once per drawn frame. Around the core's step, input and gifts come
 * before it and visuals after it, in a fixed order. Results, gifts and faults go out through
 * optional callbacks on the object, looked up at the moment of the event, so the page may set them
 * later.
 */
import type { EntriBusGift } from '../../../runtime/bus-gift';
import { coba } from '../../../runtime/coba';
import { adalahKindLomba, NILAI_AKSI } from '../../../shared/lomba';
import { aturJatahPartikelLomba, perbaruiKameraLomba, perbaruiPartikelLomba } from '../efek';
import { spandukTonggakLomba } from '../hud/tonggak';
import { langkahAntreanKartuLomba } from '../kartu/antrean';
import { upacaraPialaAktifLomba } from '../kartu/upacara';
import { jalankanAcaraVisualLomba, type PentasLomba } from '../pentas';
import type { SkenarioLomba } from '../uji/skenario';
import { buatDasarGameLomba } from './dasar-game';
import { pesanHasilLomba, statPanelLomba } from './laporan';
import { type PetaWaktu, waktuGameDariMasukan } from './masukan';
import { buatSetelanLomba } from './setelan';
import type { GameDasarLomba, KaitGameLomba, OpsiGameLomba } from './tipe';
import { bacaWinLomba, tulisWinLomba } from './win';

export interface GameLomba<P extends PentasLomba = PentasLomba, Skenario extends SkenarioLomba = SkenarioLomba>
  extends GameDasarLomba<P> {
  readonly skenario: Skenario;
}

/** The classic race's game object: gifts and presses in, one step of everything in a fixed order, results out. */
export function buatGameLomba<P extends PentasLomba, Skenario extends SkenarioLomba>(
  pentas: P,
  kait: KaitGameLomba & { buatSkenario(game: GameDasarLomba<P>): Skenario },
  { bus, antarmuka, kendali, suara, demo = false, simpanWin = true }: OpsiGameLomba,
): GameLomba<P, Skenario> {
  const { keadaan, konteks } = pentas;
  const { inti } = konteks;
  // Ties a span of the page's clock to race time, so that a press can be placed at the moment it
  // was made.
  const peta: PetaWaktu = { lalu: 0, kini: performance.now(), jamLomba: 0, skala: 1 };
  /** A frame was drawn since the input was last taken. */
  let tergambar = true;

  // False for an unknown kind, with nothing sent. Kinds marked `khusus` go in at price 0 whatever
  // `koin` says; other prices are rounded to whole coins.
  function kirim(kind: string, n = 1, by = '', ev = '', av = '', koin = 0, kg?: number): boolean {
    if (!adalahKindLomba(kind)) return false;
    const harga = NILAI_AKSI[kind].khusus ? 0 : Math.round(koin);
    bus.ingest(kait.bus?.bungkus(kind, by, ev) ?? kind, n, by, ev, av, harga, kg);
    return true;
  }

  // A mode with its own delivery replaces this; otherwise the first name of a bundled entry is
  // taken as the giver.
  const terapkanEntriBus =
    kait.bus?.serahkan ?? ((entri: EntriBusGift) => inti.terimaGift({ ...entri, by: entri.names[0] }));

  function serap() {
    const semua = bus.drain();
    if (!semua) return;
    for (const entri of semua) {
      // The bus has let go of them: a fault in showing one gift must not cost those behind it.
      coba(() => {
        terapkanEntriBus(entri);
        game.onGift?.(entri);
      });
    }
  }

  function ambilMasukan(laju: number) {
    tergambar = false;
    // All four fields are set before any press is converted, and `jamLomba` is the race time
    // before this step.
    peta.lalu = peta.kini;
    peta.kini = performance.now();
    peta.jamLomba = keadaan.now;
    peta.skala = laju;
    const semua = kendali?.ambil();
    if (semua) for (const { j, t } of semua) kait.masukan(j, waktuGameDariMasukan(t, peta));
  }

  const dasar = buatDasarGameLomba({
    kanvas: konteks.kanvas,
    ctx: konteks.ctx,
    inti,
    layar: keadaan,
    preset: pentas.rupa.preset,
    hud: antarmuka,
    sebelum(dt, laju) {
      // When several steps run before one frame, only the first takes input. Taking it each time
      // would shrink the span from `lalu` to `kini` to almost nothing.
      if (tergambar) ambilMasukan(laju);
      aturJatahPartikelLomba(pentas);
      serap();
      skenario.update(dt);
    },
    sesudah: [
      () => jalankanAcaraVisualLomba(pentas),
      (dt) => kait.langkahAdegan(dt),
      (dt) => langkahAntreanKartuLomba(pentas, dt),
      (dt) => spandukTonggakLomba(pentas, dt),
      () => kait.langkahHud?.(),
      (dt) => perbaruiPartikelLomba(pentas, dt),
      (dt) => kait.langkahPenonton?.(dt),
      (dt) => perbaruiKameraLomba(pentas, dt),
      (dt) => suara?.perbarui(dt),
    ],
    gambar() {
      // Set before drawing, so that a fault in the drawing does not keep the next step from taking
      // input.
      tergambar = true;
      kait.gambar();
      // The result card fits between the guide's two columns at their usual size only, and a trophy's title at none.
      const menutupi = konteks.ov.ukPanduan > 100 || upacaraPialaAktifLomba(pentas) !== null;
      antarmuka?.tutupPanduan(keadaan.fase === 'hasil' && menutupi);
    },
    tutupKomentar: () => keadaan.fase === 'finis' || keadaan.fase === 'hasil' || !!kait.tutupKomentar?.(),
    // A scale of 0 counts as 1 here; stopping the clock is left to `beku`.
    laju: () => keadaan.timeScale || 1,
    tugasPemanasan: kait.daftarPemanasan,
  });

  function tulisSimpan() {
    // Asks the object, not the option, so saving can be switched while the game runs.
    if (game.simpanWin) tulisWinLomba(pentas);
  }

  // `dasar` has to be the target: its methods look up callbacks such as `onKualitas` on that very
  // object, and its getters `preset` and `hangat` would turn into fixed values if it were spread
  // into a new one.
  const game: GameDasarLomba<P> = Object.assign(dasar, {
    ...buatSetelanLomba(pentas, kait, antarmuka),
    pentas,
    G: keadaan,
    S: keadaan,
    inti,
    simpanWin,
    kirim,
    serap,
    setSesi: inti.setSesi,
    status: inti.status,
    tertunda: inti.tertunda,
    rondeBaru: inti.rondeBaru,
    pulihVisual: kait.pulihVisual,
    teksRantai: kait.teksRantai,
    statPanel: () => statPanelLomba(pentas, kait.teksRantai()),
    resetWin() {
      inti.resetWin();
      tulisSimpan();
    },
    winManual(delta: unknown) {
      // Anything that is not a number adds 0, while a numeric string such as "2" adds 2.
      inti.setWin(keadaan.win + (Number(delta) || 0));
      tulisSimpan();
    },
    bacaSimpan() {
      if (game.simpanWin) bacaWinLomba(pentas);
    },
  });

  game.bacaSimpan();
  // The win count is stored before the callback runs, so a fault there cannot lose it. Fields from
  // the hook override those of the common message.
  inti.on('finis', ({ hasil }) => {
    tulisSimpan();
    game.onHasil?.({ ...pesanHasilLomba(hasil), ...kait.lengkapiHasil?.(hasil) });
  });
  inti.on('rekor', tulisSimpan);
  inti.on('galat', (laporan) => game.onGalat?.(laporan));
  // Built last because it takes the finished object. `sebelum` uses this constant, so no step may
  // run before this line has completed.
  const skenario = kait.buatSkenario(game);
  if (demo) skenario.demo(true);
  return Object.assign(game, { skenario });
}
