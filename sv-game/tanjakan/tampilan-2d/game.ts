// The core with the 2D view on it. The view holds the core still while a scene has the screen.
import { adalahRekam, ambilMilik, bulatkan, type Rekam } from '../../shared/bersih/saring';
import { bersihkanBatasLaju, ubahKmjKeMs } from '../../shared/tanjakan/setelan-aturan';
import { buatIntiTanjakan } from '../inti';
import { ADEGAN_25, pasangKanvas25, RENDER_25, susunDaftarPendorong, ukurKanvas25 } from '../kanvas';
import type { IntiTanjakan, OpsiInti, PesanAtur } from '../tipe';
import { buatBingkai2d } from './bingkai';
import { buatPemilahGift, sertakanTertahan, winSesudah } from './gift';
import { buatKait2d } from './kait';
import { KEKUATAN_GERAK } from './kendaraan';
import { buatRuang2d, type Ruang2d } from './ruang';
import type { LapisSuara2d } from './suara';

/**
 * Builds the core and the 2D view together and returns them as one game object. While the core is
 * being built it calls back for its hooks, and that callback creates the room whose parts the rest
 * of the function uses. Gifts come in through a replaced bus.ingest, which notes the giver's
 * avatar and lets the sorter choose between a scene and the bus. The step, settings, status and
 * snapshot wrap the core's own versions, and share with the drawing the view state V.
 */
export interface OpsiGame2d extends OpsiInti {
  kanvas: HTMLCanvasElement;
  suara?: LapisSuara2d | null;
  kualitas?: string | null;
  /** The first zone's id. */
  zona?: string;
}

export type Game2d = ReturnType<typeof buatGame2d>;

const KUNCI_LAJU = ['kmjNyaman', 'kmjLurus', 'kmjMaks', 'mobilDiamKencang'];
/** A longer move in one step is a jump, and is not drawn as driving, m. */
const LOMPATAN = 25;

export function buatGame2d(opsi: OpsiGame2d) {
  const { bus, suara = null, zona = '' } = opsi;
  const ctx = pasangKanvas25(opsi.kanvas, opsi.kualitas);
  ADEGAN_25.tampilanElem = '2d';
  ADEGAN_25.hitungSeragam = true;

  // Taken before bus.ingest is replaced below. Read later, it would be the replacement, and the
  // sorter would call itself.
  const masukkan = bus.ingest;
  // Filled by the callback, which has to run before buatIntiTanjakan returns, since ruang is taken
  // apart right after. The closures over inti and game must not run until those constants are set.
  let ruang!: Ruang2d;
  const inti = buatIntiTanjakan(opsi, (konteks) => {
    ruang = buatRuang2d(konteks, { ctx, masukkan, suara, zona, akhiri: (...isi): void => inti.akhiri(...isi) });
    const gambarFrame2d = buatBingkai2d(ruang, ctx);
    return buatKait2d(ruang, (dt): void => gambarFrame2d(dt, game.alfa));
  });
  const { G, S, V, P, host, pengendali, pemandangan, videoWin, wilayah, momen2d } = ruang;
  // A copy of the core's methods, because Object.assign at the end writes the new ones onto inti
  // itself. Calling inti.step from step would then recurse without end.
  const asli = { ...inti };

  const winNanti = () => winSesudah(S.win, videoWin.antre.tertunda());
  const pilah = buatPemilahGift(masukkan, wilayah, videoWin, winNanti);
  bus.ingest = (kind, n, by, ev, av, koin) => {
    ruang.avatar.catat(by, av);
    pilah(kind, n, by, ev, av, koin);
  };

  function step(dt: number) {
    if (videoWin.beku || wilayah.beku) {
      V.bekuDtk += dt;
      return;
    }
    // Kept from before the core steps, so the comparison below tells whether the phase clock went
    // forward. A clock that was set back or stood still gives false.
    const { faseT } = S;
    asli.step(dt);
    if (G.car) {
      const { x, ditembok } = G.car;
      // The positions before and after the step. From 100 to 101 they become 100 and 101; from 100
      // to 130 the move exceeds 25, so both become 130.
      V.xa = V.xb === undefined || Math.abs(x - V.xb) > LOMPATAN ? x : V.xb;
      V.xb = x;
      if (ditembok) pemandangan.tekanTembok();
    }
    pengendali.langkah(dt, S.faseT > faseT);
    momen2d.perbarui(dt);
  }

  function aturTampilan(aturan: Rekam) {
    // A message without any speed key leaves both limits as they were.
    if (KUNCI_LAJU.some((kunci) => kunci in aturan)) {
      const { kmjNyaman, kmjLurus } = bersihkanBatasLaju(aturan);
      V.batas1 = ubahKmjKeMs(kmjNyaman);
      V.batas2 = ubahKmjKeMs(kmjLurus);
    }
    if (ambilMilik<number>(KEKUATAN_GERAK, aturan.gerakMobil)) V.gerak = String(aturan.gerakMobil);
    if (typeof aturan.sopir === 'string') V.sopir = aturan.sopir;
    pengendali.atur(aturan);
    pemandangan.pasangGapura();
  }

  function potret() {
    const isi = asli.potret();
    if (isi) sertakanTertahan(isi, wilayah.antre.tertunda(), videoWin.antre.tertunda());
    return isi;
  }

  function fisikaHost() {
    const { suspensi, geo } = host;
    const { sudut = 0, jalan = 0 } = V.pose ?? {};
    return { ...suspensi, ...geo, sudut, susp: (suspensi.yR + suspensi.yF) / 2, bodi: sudut - jalan };
  }

  const { menang, elemen, efek, pita, tataAktor, pantulHost, panelVs, efekVideo, vfx, depan, splashB } = ruang;
  const tambahan = {
    /** The loop's fraction between two steps. */
    alfa: 1,
    step,
    atur(pesan: PesanAtur) {
      asli.atur(pesan);
      if (adalahRekam(pesan.aturan)) aturTampilan(pesan.aturan);
    },
    status: () => ({ ...asli.status(), bekuDtk: bulatkan(V.bekuDtk, 2) }),
    potret,
    ukur: ukurKanvas25,
    R: RENDER_25,
    ...pemandangan.pegangan,
    ...{ V, P, menang, pengendali, elemen, momen2d, efek, pita, tataAktor, pantulHost, fisikaHost },
    ...{ videoWin, wilayah, panelVs, efekVideo, vfx, depan, splashB },
    majukanKartu: ruang.majukanKartu,
    papanHud: ruang.papanHud,
    war: ruang.war,
    hostKarakter: ruang.hostKarakter,
    lencanaSisa: () => susunDaftarPendorong(ruang.antre.aktor, G.skala(), 6),
  };
  const game: Omit<IntiTanjakan, 'status'> & typeof tambahan = Object.assign(inti, tambahan);
  return game;
}
