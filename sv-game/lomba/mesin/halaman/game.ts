import type { EntriBusGift } from '../../../runtime/bus-gift';
import { coba, laporkan } from '../../../runtime/coba';
import { jalankanPemanasan } from '../../../runtime/kanvas/pemanasan';
import { ukurPanggung } from '../../../runtime/kanvas/ukur-panggung';
import type { LoopGame } from '../../../runtime/loop';
import { ambilMilik } from '../../../shared/bersih/saring';
import { adalahKindLomba, NILAI_AKSI } from '../../../shared/lomba';
import { aturJatahPartikelLomba, perbaruiKameraLomba, perbaruiPartikelLomba } from '../efek';
import { spandukTonggakLomba } from '../hud/tonggak';
import { langkahAntreanKartuLomba } from '../kartu/antrean';
import { jalankanAcaraVisualLomba, type PentasLomba, presetKualitasLomba } from '../pentas';
import { DETIK_LANGKAH_LOMBA, INDEKS_KUALITAS_LOMBA, LEBAR_PANGGUNG_LOMBA } from '../tetapan';
import type { SkenarioLomba } from '../uji/skenario';
import { pesanHasilLomba, statPanelLomba } from './laporan';
import { type PetaWaktu, waktuGameDariMasukan } from './masukan';
import { buatSetelanLomba } from './setelan';
import type { GameDasarLomba, KaitGameLomba, OpsiGameLomba } from './tipe';
import { bacaWinLomba, tulisWinLomba } from './win';

export interface GameLomba<P extends PentasLomba = PentasLomba, Skenario extends SkenarioLomba = SkenarioLomba>
  extends GameDasarLomba<P> {
  readonly skenario: Skenario;
}

/** Binds a race to its page: gifts and presses in, one step of everything in a fixed order, frames and results out. */
export function buatGameLomba<P extends PentasLomba, Skenario extends SkenarioLomba>(
  pentas: P,
  kait: KaitGameLomba & { buatSkenario(game: GameDasarLomba<P>): Skenario },
  { bus, antarmuka, kendali, suara, demo = false, simpanWin = true }: OpsiGameLomba,
): GameLomba<P, Skenario> {
  const { keadaan, konteks } = pentas;
  const { inti } = konteks;
  const peta: PetaWaktu = { lalu: 0, kini: performance.now(), jamLomba: 0, skala: 1 };
  let loop: Pick<LoopGame, 'timeScale'> = { timeScale: 1 };
  /** A frame was drawn since the input was last taken. */
  let tergambar = true;
  let beku = false;
  let sedangDipanaskan = 0;
  let pernahHangat = false;

  function kirim(kind: string, n = 1, by = '', ev = '', av = '', koin = 0): boolean {
    if (!adalahKindLomba(kind)) return false;
    bus.ingest(kait.bus?.bungkus(kind, by, ev) ?? kind, n, by, ev, av, NILAI_AKSI[kind].khusus ? 0 : Math.round(koin));
    return true;
  }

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

  function ambilMasukan() {
    tergambar = false;
    peta.lalu = peta.kini;
    peta.kini = performance.now();
    peta.jamLomba = keadaan.now;
    peta.skala = loop.timeScale;
    const semua = kendali?.ambil();
    if (semua) for (const { j, t } of semua) kait.masukan(j, waktuGameDariMasukan(t, peta));
  }

  function aturLajuLoop() {
    loop.timeScale = beku ? 0 : keadaan.timeScale || 1;
  }

  /** The presentation's share of a step, in its order. */
  const tampilan: readonly ((dt: number) => void)[] = [
    () => jalankanAcaraVisualLomba(pentas),
    (dt) => kait.langkahAdegan(dt),
    (dt) => langkahAntreanKartuLomba(pentas, dt),
    (dt) => spandukTonggakLomba(pentas, dt),
    () => kait.langkahHud?.(),
    () => antarmuka?.tandaiHasil(keadaan.fase === 'finis' || keadaan.fase === 'hasil' || !!kait.tutupKomentar?.()),
    (dt) => perbaruiPartikelLomba(pentas, dt),
    (dt) => kait.langkahPenonton?.(dt),
    (dt) => perbaruiKameraLomba(pentas, dt),
    (dt) => suara?.perbarui(dt),
  ];

  function step(dt: number) {
    if (tergambar) ambilMasukan();
    aturJatahPartikelLomba(pentas);
    serap();
    skenario.update(dt);
    inti.langkah(dt);
    for (const bagian of tampilan) {
      // What fails in one part would fail again in every step, and no frame would be drawn any more.
      try {
        bagian(dt);
      } catch (galat) {
        laporkan(galat);
      }
    }
    aturLajuLoop();
  }

  function render() {
    tergambar = true;
    coba(kait.gambar);
  }

  const ukur = () => ukurPanggung(konteks.kanvas, presetKualitasLomba(pentas), antarmuka);

  function setKualitas(level: number | string) {
    const indeks = typeof level === 'number' ? level : ambilMilik<number>(INDEKS_KUALITAS_LOMBA, level);
    if (indeks !== undefined && pentas.rupa.preset[indeks]) {
      const berubah = indeks !== keadaan.kualitas;
      keadaan.kualitas = indeks;
      ukur();
      if (berubah) game.onKualitas?.(presetKualitasLomba(pentas));
    }
    return presetKualitasLomba(pentas).nama;
  }

  function tulisSimpan() {
    if (game.simpanWin) tulisWinLomba(pentas);
  }

  const game: GameDasarLomba<P> = {
    ...buatSetelanLomba(pentas, kait, antarmuka),
    pentas,
    G: keadaan,
    S: keadaan,
    inti,
    simpanWin,
    get hangat() {
      return pernahHangat && sedangDipanaskan === 0;
    },
    kirim,
    serap,
    step,
    render,
    ukur,
    setKualitas,
    setSesi: inti.setSesi,
    status: inti.status,
    tertunda: inti.tertunda,
    rondeBaru: inti.rondeBaru,
    pulihVisual: kait.pulihVisual,
    teksRantai: kait.teksRantai,
    statPanel: () => statPanelLomba(pentas, kait.teksRantai()),
    pasangLoop(baru) {
      loop = baru;
    },
    beku(on = !beku) {
      beku = on;
      // No step runs while it is frozen, so none could let it go again.
      aturLajuLoop();
      return beku;
    },
    maju(detik = 1) {
      for (let i = Math.round(detik / DETIK_LANGKAH_LOMBA); i > 0; i--) step(DETIK_LANGKAH_LOMBA);
      render();
      return inti.status();
    },
    resetWin() {
      inti.resetWin();
      tulisSimpan();
    },
    winManual(delta) {
      inti.setWin(keadaan.win + (Number(delta) || 0));
      tulisSimpan();
    },
    bacaSimpan() {
      if (game.simpanWin) bacaWinLomba(pentas);
    },
    async pemanasan() {
      sedangDipanaskan++;
      await jalankanPemanasan(konteks.ctx, LEBAR_PANGGUNG_LOMBA, kait.daftarPemanasan());
      sedangDipanaskan--;
      pernahHangat = true;
      return true;
    },
  };

  game.bacaSimpan();
  inti.on('finis', ({ hasil }) => {
    tulisSimpan();
    game.onHasil?.({ ...pesanHasilLomba(hasil), ...kait.lengkapiHasil?.(hasil) });
  });
  inti.on('rekor', tulisSimpan);
  inti.on('galat', (laporan) => game.onGalat?.(laporan));
  const skenario = kait.buatSkenario(game);
  if (demo) skenario.demo(true);
  return Object.assign(game, { skenario });
}
