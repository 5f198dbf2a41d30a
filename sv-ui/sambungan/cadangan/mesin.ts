import type { PesanGame } from '../../../sv-game/shared/live/pesan';
import { batasi, type CatatSekali, teksGalat } from './bantu';
import { cekSaluranGame } from './saluran';
import type { KebutuhanCadangan, MesinGame, ModerasiMesin, ModulMesin, StatusMesin } from './tipe';

// The local copy of the game's engine: made for the running live, kept in step with its settings and teams.

const SETELAN_MAKS_MS = 20_000;
/** How long the teams count as equal to the service's after they were last seen to be. */
const TIM_SEGAR_MS = 15_000;

export interface KonteksMesin {
  sesi: string;
  game: string;
  engine: MesinGame;
  moderasi: ModerasiMesin | null;
}

const bulatPositif = (nilai: unknown): nilai is number => Number.isInteger(nilai) && (nilai as number) >= 0;

/** How many viewers play, in all and for each team; "" when that is not known. */
function tandaTim(status: StatusMesin | null): string {
  const angka = [status?.joined, status?.tim?.maju, status?.tim?.mundur];
  return angka.every(bulatPositif) ? angka.join('|') : '';
}

type Kebutuhan = Pick<
  KebutuhanCadangan,
  'akun' | 'sesi' | 'gameWeb' | 'sv' | 'muat' | 'setelan' | 'ambilSetelan' | 'statusGame' | 'moderasi' | 'harga'
>;

export function buatPengurusMesin(
  butuh: Kebutuhan,
  catatSekali: CatatSekali,
  /** Takes the messages of the engine in use. */
  sendWorld: (pesan: PesanGame) => void,
) {
  let modul: ModulMesin | undefined;
  let memuat: Promise<ModulMesin> | undefined;
  let konteks: KonteksMesin | null = null;
  /** The live and game that an engine is being made for. */
  let menyiapkan = '';
  const cache = new Map<string, unknown>();
  let setelanDipakai: unknown;
  let moderasiDipakai: unknown;
  let tickPada = 0;
  let cocokPada = 0;

  const setelanKini = (game: string) => butuh.setelan(game) ?? cache.get(game) ?? null;

  async function ambilSetelan(game: string): Promise<void> {
    try {
      cache.set(game, await batasi(butuh.ambilSetelan(game), SETELAN_MAKS_MS));
    } catch {}
  }

  async function muatModul(): Promise<ModulMesin> {
    memuat ??= butuh.muat();
    try {
      modul = await memuat;
      return modul;
    } catch (galat) {
      memuat = undefined;
      throw galat;
    }
  }

  function segarkanModerasi(): void {
    const kini = butuh.moderasi();
    if (!konteks || !modul || kini === moderasiDipakai) return;
    moderasiDipakai = kini;
    try {
      konteks.moderasi = modul.moderation(kini);
    } catch {
      konteks.moderasi = null;
    }
  }

  async function buat(sesi: string, game: string): Promise<void> {
    const milik = (await muatModul()).gameWeb(game);
    if (!milik) return;
    if (!setelanKini(game)) await ambilSetelan(game);
    const kini = butuh.sesi();
    if (konteks || kini?.id !== sesi || kini.game !== game || menyiapkan !== `${sesi} ${game}`) return;
    setelanDipakai = setelanKini(game);
    const engine = new milik.Engine({
      settings: setelanDipakai,
      sendWorld: (pesan) => {
        if (konteks && konteks.engine === engine) sendWorld(pesan);
      },
      emit() {},
    });
    engine.giftImg = (id, nama) => butuh.harga(id, nama).img;
    konteks = { sesi, game, engine, moderasi: null };
    moderasiDipakai = undefined;
    tickPada = cocokPada = 0;
    segarkanModerasi();
  }

  return {
    get konteks() {
      return konteks;
    },

    /** Makes the engine for the running live, unless there is one or it is on the way. */
    siapkan(): void {
      const sesi = butuh.sesi();
      if (!sesi || konteks || !butuh.akun()?.boleh) return;
      const { id, game } = sesi;
      const kunci = `${id} ${game}`;
      if (menyiapkan === kunci || !butuh.gameWeb(game) || !cekSaluranGame(butuh.sv())) return;
      menyiapkan = kunci;
      buat(id, game)
        .catch((galat) => {
          const teks = `Mode cadangan: mesin game ${game} tidak bisa disiapkan (${teksGalat(galat)})`;
          catatSekali(`mesin:${game}`, teks);
        })
        .finally(() => {
          if (menyiapkan === kunci) menyiapkan = '';
        });
    },

    lepas(): void {
      konteks = null;
      menyiapkan = '';
    },

    /** Another account may sign in. */
    lupakan(): void {
      konteks = null;
      menyiapkan = '';
      cache.clear();
    },

    /** The engine follows the streamer's settings. */
    segarkan(): void {
      if (!konteks) return;
      const { game, engine } = konteks;
      const setelan = setelanKini(game);
      if (setelan !== setelanDipakai) {
        setelanDipakai = setelan;
        try {
          engine.setSettings(setelan);
        } catch (galat) {
          const teks = `Mode cadangan: setelan game tidak bisa dipakai (${teksGalat(galat)})`;
          catatSekali(`setelan:${game}`, teks);
        }
      }
      segarkanModerasi();
    },

    /** The service may have changed the settings while it was out of reach. */
    muatUlangSetelan(): void {
      if (konteks) ambilSetelan(konteks.game);
    },

    tick(kini: number): void {
      const detik = tickPada ? Math.min(0.5, (kini - tickPada) / 1000) : 0;
      tickPada = kini;
      if (detik > 0) konteks?.engine.tick(detik);
    },

    cocokkanTim(kini: number): void {
      const tanda = konteks && tandaTim(butuh.statusGame());
      try {
        if (tanda && tanda === tandaTim(konteks!.engine.status())) cocokPada = kini;
      } catch {}
    },

    /** The engine's teams were those of the service at that time. */
    timSegar: (pada: number): boolean => cocokPada > 0 && pada - cocokPada <= TIM_SEGAR_MS,
  };
}
