/*
 * Binds the simulation to the stage that shows it. Gifts from the bus and the player's input go
 * into the simulation in `step`, which then plays out the events that came of it as banners,
 * sounds and scenes. `render` draws the state as it stands, on a clock that the closing scene can
 * slow. `siapkanRonde` clears the stage both for a new round and for a restored one, so what a
 * pause or an ending needs must be started after it.
 */
import type { BusGift } from '../../runtime/bus-gift';
import { coba, laporkan } from '../../runtime/coba';
import { keRekam } from '../../shared/bersih/saring';
import { type PesanHasilZombi, pesanHasilZombi } from '../../shared/zombi';
import { PINTU_MAJU } from '../dunia';
import { tahapPintuZombi } from '../hud';
import type { KartuAksiZombi } from '../hud/kartu';
import { buatIntiZombi, LAMA_FASE_ZOMBI, type PotretInti } from '../inti';
import type { KendaliZombi } from '../kendali';
import { buatAlatUjiZombi, tulisStatZombi } from './alat-uji';
import { buatAncang } from './ancang';
import type { FotoZombi } from './avatar';
import { lanjutkanJedaZombi } from './gift';
import { buatPenanganKejadian } from './kejadian';
import { buatKepulanZombi } from './kepulan';
import { buatLakonZombi } from './lakon';
import { panaskanAksiZombi } from './pemanasan';
import { buatPapanPendukungZombi, buatPinZombi } from './pendukung';
import { bangunPentasZombi, bersihkanPentasZombi, type OpsiPentasZombi } from './pentas';
import { buatSinemaZombi } from './sinema';

export interface OpsiGameZombi extends OpsiPentasZombi {
  bus: BusGift;
  kendali: Pick<KendaliZombi, 'ambil'>;
  aturan?: unknown;
  /** Both force the auto-pilot; that of the demo avoids all it can. */
  demo?: boolean;
  otomatis?: boolean;
  panaskan?: boolean;
}

/** What the game and its page tell each other. */
interface KaitGameZombi {
  readonly kualitas: string;
  fps: number;
  /** False while the warm-up runs. */
  hangat: boolean;
  /**
   * Read at the moment the round ends, so the page may set it at any time before.
   */
  onHasil?(pesan: PesanHasilZombi): void;
}

export interface PotretZombi {
  /**
   * `pulih` refuses a snapshot with any other number here.
   */
  v: 1;
  S: PotretInti;
  foto: FotoZombi[];
  kartu: ReturnType<KartuAksiZombi['belumDibaca']>;
}

const NAMA_POTRET_MAKS = 1500;
/**
 * Seconds. A longer frame, of 0.5 say, moves the picture on by 0.1 only.
 */
const BINGKAI_MAKS = 0.1;
const tanahDatar = () => 0;

/** Hantu Bekal: feeds the simulation, and turns what it reports into scenes, cards, banners and sounds. */
export function buatGameZombi(opsi: OpsiGameZombi) {
  const { bus, kendali, hud, suara, demo = false, otomatis = false, panaskan = true } = opsi;
  const inti = buatIntiZombi({ aturan: opsi.aturan, otomatisPaksa: demo || otomatis, pintar: demo });
  const { S } = inti;
  const ancang = buatAncang(S);
  const { pentas, rend, scene, fx } = bangunPentasZombi(ancang.S, opsi);
  const { ctx, dunia, kamera, aksi, pendukung, splash, avatar } = pentas;
  const { camera, zombi } = ctx;
  // Without a warm-up the game counts as warm from the start.
  const G: KaitGameZombi = { kualitas: ctx.kualitas, fps: 0, hangat: !panaskan };
  const sinema = buatSinemaZombi(pentas, opsi.kanvas);
  const lakon = buatLakonZombi(pentas);
  const kepulan = buatKepulanZombi(fx, ancang.S);
  const papan = buatPapanPendukungZombi(pentas, inti);
  const perbaruiPin = buatPinZombi(pentas);
  // Reused for each frame. `zombi` is the figure's live position vector, so `render` has only
  // `pos` to renew.
  const pandangan = { pos: 0, camera, zombi: zombi.obj.position };
  const menungguBingkai: (() => void)[] = [];
  let jam = 0;
  let hpLalu = S.hpPintu;
  let hasilTampil = false;

  // A door without a maximum counts as whole, which avoids a division by zero.
  const tahapPintu = () => (S.hpPintuMax > 0 ? tahapPintuZombi(S.hpPintu / S.hpPintuMax) : 0);
  const serap = () => inti.terima(bus.drain());
  const setelahRender = () => new Promise<void>((lanjut) => menungguBingkai.push(lanjut));

  // `S` must already hold the new round, as the stage and `hpLalu` are set from it. With the old
  // `hpLalu`, a round that starts with a weaker door would shake it as if it had been hit.
  function siapkanRonde() {
    bersihkanPentasZombi(pentas);
    sinema.hentikan();
    papan.segarkan();
    hpLalu = S.hpPintu;
    hasilTampil = false;
  }

  const tangani = buatPenanganKejadian(pentas, {
    lakon,
    kepulan,
    saatRonde: siapkanRonde,
    saatAkhir(hasil) {
      sinema.mulai(hasil.pemenang, 0);
      G.onHasil?.(pesanHasilZombi(hasil));
    },
  });

  /** One event that cannot be shown must not cost the others; the round's result may be among them. */
  function tanganiKejadian() {
    const semua = inti.kuras();
    if (semua) for (const kejadian of semua) coba(() => tangani(kejadian));
  }

  /** The last stage, the open doorway, is left to the end of the round. */
  function rusakkanPintu() {
    // A loss of 4 shakes by 0.05 * 4 + 0.08 = 0.28; from a loss of 10.4 on, the limit of 0.6
    // holds.
    if (S.hpPintu < hpLalu) dunia.pintu.getar(Math.min(0.6, 0.05 * (hpLalu - S.hpPintu) + 0.08));
    hpLalu = S.hpPintu;
    const tahap = tahapPintu();
    if (tahap < 3 && tahap !== dunia.pintu.keadaan) dunia.pintu.set(tahap);
  }

  function step(dt: number) {
    serap();
    const masukan = kendali.ambil();
    // Outside the main phase neither steering nor a jump reaches the simulation.
    if (S.fase !== 'main') {
      masukan.geser = 0;
      masukan.lompat = false;
    }
    inti.langkah(dt, masukan);
    ancang.langkah(dt);
    // Comes after the simulation's step and before that of the closing scene, so an ending raised
    // just now is under way in this same step.
    tanganiKejadian();
    sinema.langkah(dt);
    // Goes by the phase and not by an event, so a round restored in this phase shows its card
    // again on the next step.
    if (S.fase === 'hasil' && !hasilTampil) {
      hasilTampil = true;
      hud.hasil(S.hasil, avatar.dari);
    }
    rusakkanPintu();
    lakon.langkah(dt);
    kepulan.dorongan();
    papan.langkah(dt);
  }

  // `dtNyata` is capped real time and `dt` is that time slowed by the closing scene: at a scale of
  // 0.5, a frame of 0.04 s moves the figures by 0.02 s, while the HUD still gets 0.04.
  function render(dtBingkai: number) {
    const dtNyata = Math.min(BINGKAI_MAKS, dtBingkai);
    const dt = dtNyata * sinema.skalaWaktu();
    jam += dt;
    lakon.gambar(dt, sinema.kini);
    aksi.lapar.update(dt, jam);
    aksi.kebun.update(dt, jam);
    pendukung.update(dt, jam);
    const adegan = aksi.lapar.jumlah() + aksi.kebun.jumlah();
    hud.el.classList.toggle('zb-sinema', kamera.ikuti(dt, dtNyata, sinema.kini, adegan) > 0.01);
    pandangan.pos = ancang.S.pos;
    dunia.update(dt, jam, pandangan);
    fx.update(dt, tanahDatar, camera, rend.renderer);
    rend.render(dtNyata);
    // Resolving only queues what waits on the promise, so code that asks for another frame at once
    // is served by the next one, not by this loop.
    while (menungguBingkai.length > 0) menungguBingkai.pop()?.();
    hud.update(S, dtNyata);
    perbaruiPin(!sinema.kini);
    splash.update(dtNyata, sinema.kini !== null);
    // No steps are heard in a pause or outside the main phase; being pushed back sounds like
    // running forward.
    suara?.langkah(S.fase === 'main' && S.jeda <= 0 ? Math.abs(S.vMaju) : 0);
  }

  /** It raises no event: a round that had ended is not reported again. */
  function pulih(data: unknown): boolean {
    const potret = keRekam(data);
    if (potret.v !== 1 || !inti.dariPotret(potret.S)) return false;
    avatar.pulih(potret.foto);
    siapkanRonde();
    // Held at 2 so that a broken door doesn't open ahead of the ending.
    dunia.pintu.set(Math.min(2, tahapPintu()));
    if (S.hasil && S.fase === 'akhir') sinema.mulai(S.hasil.pemenang, S.t);
    // `S.t` starts anew with each phase, so the length of the phase before is added to get the
    // time since the end.
    if (S.hasil && S.fase === 'hasil') sinema.mulai(S.hasil.pemenang, LAMA_FASE_ZOMBI.akhir + S.t);
    // Must follow `siapkanRonde`, which ends pauses and drops the camera's ride.
    lanjutkanJedaZombi(pentas);
    splash.pulih(potret.kartu);
    return true;
  }

  if (panaskan) {
    // Goes on only while `render` is being called, because it waits for drawn frames. A failure is
    // reported, and the game still counts as warm.
    void panaskanAksiZombi(ctx, scene, rend, setelahRender)
      .catch(laporkan)
      .finally(() => {
        G.hangat = true;
      });
  }

  return {
    ...{ G, S, inti, dunia, zombi, camera, scene, rend, fx, ctx, aksi, pendukung, splash, PINTU_MAJU },
    step,
    render,
    /** Resolves right after the next frame is drawn, while the canvas still holds it. */
    setelahRender,
    ukur: () => rend.resize(camera),
    /** Takes what lies in the gift bus into the simulation. */
    serap,
    potret: () => inti.potret(),
    // Unlike `potret`, it adds the pictures and the unread cards, and hands the simulation a
    // limit.
    potretData(): PotretZombi {
      // The cards must know of the gifts that the simulation has taken since the last step.
      tanganiKejadian();
      return { v: 1, S: inti.potret(NAMA_POTRET_MAKS), foto: avatar.potret(S), kartu: splash.belumDibaca() };
    },
    pulih,
    atur({ aturan }: { aturan?: unknown; [lain: string]: unknown }) {
      if (aturan) inti.atur(aturan);
    },
    rondeBaru: inti.rondeBaru,
    tahanMulai: inti.tahanMulai,
    winManual: inti.winManual,
    resetWin: inti.resetWin,
    tertunda: inti.tertunda,
    status: () => ({ ...inti.status(), fps: G.fps }),
    statPanel: () => tulisStatZombi(pentas, inti),
    uji: buatAlatUjiZombi(pentas, inti),
  };
}

export type GameZombi = ReturnType<typeof buatGameZombi>;
