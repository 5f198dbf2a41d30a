import { VOLUME_BAWAAN } from '../../shared/suara/katalog';
import { buatKonteksAudio } from '../../shared/suara/konteks';
import { bangunkan, buatMeja } from '../../shared/suara/pemutar/meja';
import { buatBunyi } from './bunyi';
import { buatLatar } from './latar';
import type { BerkasSuara } from './panggung';
import {
  BUS_PENTOLDAKI,
  type BusPentoldaki,
  jepitTingkat,
  type OpsiSuaraPentoldaki,
  PERISTIWA,
  type Peristiwa,
  type PeristiwaSuaraPentoldaki,
} from './tabel';

export interface SuaraPentoldaki {
  /** Null until it is opened, and while it renders offline. */
  readonly ctx: AudioContext | null;
  /** Call it on a gesture. The first call starts the loading. */
  buka(): void;
  /** Plays what belongs to an event; nothing while the context does not run. */
  main(nama: PeristiwaSuaraPentoldaki, tingkat?: number, opsi?: OpsiSuaraPentoldaki): void;
  atur(level: Partial<Record<BusPentoldaki, number>>): void;
  /** Fades to a theme's ambience. */
  tema(id: string): void;
  /** Changes between the race music and the tense one at the next bar. */
  tegang(on: boolean): void;
  /** Ducks music and ambience. */
  sinema(on: boolean): void;
  /** Binds the player for good to a context that renders a video's sound; `jam` gives the video's seconds. */
  rekamOffline(ctx: BaseAudioContext, jam: () => number): Promise<void>;
}

function buatPemutar(ctx: BaseAudioContext, berkas: BerkasSuara, jam: () => number) {
  const panggung = { meja: buatMeja(ctx, { bus: BUS_PENTOLDAKI }), berkas, jam };
  return { meja: panggung.meja, bunyi: buatBunyi(panggung), latar: buatLatar(panggung) };
}

/** The game's sound, closed. What it is told of levels, theme, tension and duck before it opens holds afterwards. */
export function buatSuaraPentoldaki(berkas: BerkasSuara): SuaraPentoldaki {
  let keadaan: 'tutup' | 'buka' | 'offline' | 'gagal' = 'tutup';
  let ctx: AudioContext | null = null;
  let pemutar: ReturnType<typeof buatPemutar> | null = null;
  const level: Partial<Record<BusPentoldaki, number>> = { ...VOLUME_BAWAAN };
  const ingin = { tema: 'kampung', tegang: false, sinema: false };

  function pasang(konteks: BaseAudioContext, jam: () => number) {
    pemutar = buatPemutar(konteks, berkas, jam);
    pemutar.meja.atur(level);
    pemutar.latar.redam(ingin.sinema);
  }

  /** Starts whichever of the wanted loops has its recording by now. */
  function susulLatar() {
    pemutar?.latar.mulaiMusik();
    pemutar?.latar.tegang(ingin.tegang);
    pemutar?.latar.tema(ingin.tema);
  }

  function bukaPertama() {
    const konteks = buatKonteksAudio();
    if (!konteks) return;
    keadaan = 'gagal';
    try {
      pasang(konteks, () => konteks.currentTime);
    } catch {
      return;
    }
    keadaan = 'buka';
    ctx = konteks;
    berkas.muatSemuaAudio(ctx).then(susulLatar);
    for (const kunci of ['pdMusik', 'pdMusikTegang']) berkas.muatBufferAudio(ctx, kunci).then(susulLatar);
  }

  function tegang(on: boolean) {
    ingin.tegang = on;
    pemutar?.latar.tegang(on);
  }

  function main(nama: PeristiwaSuaraPentoldaki, tingkatMasuk = 1, opsi: OpsiSuaraPentoldaki = {}) {
    if (!pemutar || (keadaan !== 'offline' && ctx?.state !== 'running')) return;
    // On a slow connection its recording comes long after the loading was given up.
    pemutar.latar.mulaiMusik();
    const peristiwa: Peristiwa = PERISTIWA[nama];
    const tingkat = jepitTingkat(tingkatMasuk);
    const lapis = peristiwa.lapis({ ...opsi, tim: opsi.tim ?? 'maju', tingkat });
    const [utamaAda] = lapis.map(pemutar.bunyi.putar);
    if (!utamaAda && peristiwa.cadangan) {
      pemutar.bunyi.putarCadangan(nama === 'gift' ? `${nama}${tingkat}` : nama, lapis[0], peristiwa.cadangan(tingkat));
    }
    if (peristiwa.tegang !== undefined) tegang(peristiwa.tegang);
  }

  return {
    get ctx() {
      return ctx;
    },
    main,
    tegang,
    buka() {
      if (keadaan === 'tutup') bukaPertama();
      if (ctx) bangunkan(ctx);
    },
    atur(baru) {
      for (const bus of BUS_PENTOLDAKI) level[bus] = baru[bus] ?? level[bus];
      pemutar?.meja.atur(level);
    },
    tema(id) {
      ingin.tema = id;
      pemutar?.latar.tema(id);
    },
    sinema(on) {
      ingin.sinema = on;
      pemutar?.latar.redam(on);
    },
    async rekamOffline(konteks, jam) {
      ctx?.close().catch(() => {});
      ctx = null;
      keadaan = 'offline';
      pasang(konteks, jam);
      await berkas.muatSemuaAudio(konteks, { musik: true });
      susulLatar();
    },
  };
}
