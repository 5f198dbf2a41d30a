import { buatAcak } from '../../../shared/acak';
import { ambilMilik, saringInt } from '../../../shared/bersih/saring';
import { buatKonteksAudio } from '../../../shared/suara/konteks';
import { bangunkan, buatMeja, busTerdengar, LEVEL_AWAL } from '../../../shared/suara/pemutar/meja';
import { buatPanggung } from '../../../shared/suara/pemutar/panggung';
import type { IntiLomba } from '../inti';
import { sedangLomba } from '../inti/keadaan';
import type { OpsiBunyi } from '../pentas';
import { buatDengung } from './dengung';
import { buatMusikLomba } from './musik';
import { buatBunyiSekali } from './sekali';
import {
  BUS_LOMBA,
  type BunyiGame,
  type BusLomba,
  type GrafikLomba,
  type KeadaanSuara,
  type MesinSuaraLomba,
  type OpsiSuaraLomba,
  type PemuatBunyi,
} from './tipe';

export type * from './tipe';

/** Seconds between two breaths of a host who pants. */
const JEDA_NAPAS = 1.2;

/** A race's sound engine. It hears the events that all races have; `dengarHost` adds those of the game's host. */
export function buatSuaraLomba<Inti extends Pick<IntiLomba, 'on'>>(
  game: BunyiGame,
  { audio, musik: adaMusik = true }: OpsiSuaraLomba,
  dengarHost: (inti: Inti, bunyi: MesinSuaraLomba['bunyi']) => void,
): MesinSuaraLomba<Inti> {
  const vol: Record<BusLomba, number> = { ...LEVEL_AWAL };
  const acak = buatAcak(game.benih);
  let ctx: AudioContext | null = null;
  let grafik: GrafikLomba | null = null;
  let lomba: KeadaanSuara | null = null;
  let napas = 0;
  /** The drone follows a clash of the race, and was not asked for by hand. */
  let ikutAdu = false;

  const kini = () => ctx?.currentTime ?? 0;
  const berjalan = () => (ctx?.state === 'running' ? grafik : null);
  const bolehMusik = () => adaMusik && busTerdengar(vol, 'musik');
  const sekali = buatBunyiSekali(game, audio, acak);
  const dengung = buatDengung(game.dengung);
  const musik = buatMusikLomba({ game, audio, berjalan, boleh: bolehMusik, lomba: () => lomba });

  function bangun() {
    const baru = buatKonteksAudio();
    if (!baru) return;
    try {
      grafik = { ...buatMeja(baru, { bus: BUS_LOMBA }), panggung: buatPanggung(baru, acak) };
      grafik.atur(vol);
      ctx = baru;
    } catch {
      // A page may hold only a few contexts, and the next gesture makes another.
      baru.close().catch(() => {});
    }
  }

  function bunyi(kunci: string, { kuat = 1, nada = 1, rantai = 0 }: OpsiBunyi = {}): boolean {
    const hidup = berjalan();
    const baris = ambilMilik(game.kunci, kunci);
    if (!hidup || !baris || !busTerdengar(vol, baris[0])) return false;
    try {
      return sekali.main(hidup, kunci, baris, { kuat, nada, rantai });
    } catch {
      // A sound that cannot be built must not stop the step that asked for it.
      return false;
    }
  }

  function tegang(level: number) {
    const hidup = berjalan();
    if (hidup) dengung.atur(hidup, level);
  }

  /** A clash may end unheard: with the race, by a reset, or while the sound is switched off. */
  function ikutiAdu({ adu }: KeadaanSuara) {
    if (adu.on) tegang(adu.lv || 1);
    else if (ikutAdu) tegang(0);
    ikutAdu = adu.on;
  }

  function bernapas(keadaan: KeadaanSuara, dt: number) {
    if (keadaan.host.keadaan !== game.napas.keadaan || !sedangLomba(keadaan)) {
      napas = 0;
      return;
    }
    napas -= dt;
    if (napas > 0) return;
    napas = JEDA_NAPAS;
    bunyi(game.napas.kunci);
  }

  async function muatBerkas(pemuat?: PemuatBunyi) {
    const hasil = { ok: 0, gagal: [] as string[] };
    if (!pemuat || !ctx) return hasil;
    for (const kunci of Object.keys(game.kunci)) {
      const buffer = await pemuat(ctx, kunci).catch(() => null);
      if (buffer?.length) {
        sekali.terpasang.set(kunci, buffer);
        hasil.ok++;
      } else hasil.gagal.push(kunci);
    }
    return hasil;
  }

  const musikAkhir = (on: boolean) => musik.mintaAkhir(on, kini());

  return {
    get ctx() {
      return ctx;
    },
    siap() {
      if (!ctx) bangun();
      if (ctx) bangunkan(ctx);
    },
    atur(level) {
      for (const bus of BUS_LOMBA) vol[bus] = saringInt(level[bus], 0, 3, vol[bus]);
      grafik?.atur(vol);
      if (!bolehMusik()) musik.hentikan(kini());
    },
    bunyi,
    tegang,
    musik: (on) => musik.minta(on, kini()),
    musikAkhir,
    pasang(inti, keadaan) {
      lomba = keadaan;
      inti.on('aduMulai', () => tegang(1));
      inti.on('aduPadam', () => tegang(0));
      inti.on('aduLepas', () => {
        tegang(0);
        bunyi(game.aduLepas);
      });
      inti.on('salip', () => bunyi(game.salip));
      inti.on('akhirMulai', () => musikAkhir(true));
      inti.on('finis', () => musikAkhir(false));
      inti.on('siap', () => musikAkhir(false));
      // A clock that is restarted in the last seconds passes neither of the two.
      inti.on('rondeBaru', () => musikAkhir(false));
      dengarHost(inti, bunyi);
    },
    perbarui(dt) {
      if (!lomba || !berjalan()) return;
      musik.usahakan();
      ikutiAdu(lomba);
      bernapas(lomba, dt);
    },
    coba: (kunci) => bunyi(kunci, { rantai: 6 }),
    pasangBerkas(kunci, buffer) {
      if (buffer?.length && ambilMilik(game.kunci, kunci)) sekali.terpasang.set(kunci, buffer);
    },
    muatBerkas,
    status() {
      const berkas = Object.keys(game.berkas);
      return {
        jalan: berjalan() !== null,
        vol: { ...vol },
        musik: musik.status(),
        berkasSiap: berkas.filter((kunci) => sekali.terpasang.has(kunci) || audio.ambilBuffer(ctx, kunci)).length,
        berkasTotal: berkas.length,
        putar: { ...sekali.putar },
        putarBerkas: { ...sekali.putarBerkas },
      };
    },
  };
}
