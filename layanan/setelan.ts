import { bentuk, boolean, bulat, daftar, teks } from '../sv-game/shared/bersih/bentuk';
import { adalahRekam, ambilMilik, keRekam, type Rekam, saringInt } from '../sv-game/shared/bersih/saring';
import type { IdGameRoblox } from '../sv-game/shared/roblox';
import { setelanRoyaleBawaan } from '../sv-game/shared/royale';
import { type Akun, channelAktif } from './akun';
import { GalatLayanan } from './galat';
import { cariGift } from './gift';
import type { Gudang } from './gudang';
import { cariAturan, cariGame } from './live/daftar-game';
import { DAFTAR_ROBLOX } from './roblox/daftar';

export const NAMA_DOK = ['aksi', 'kontrol', 'suara', 'donasi', 'preset', 'tangga'];

interface Dokumen {
  data: unknown;
  version: number;
}

const teksIsi = daftar((satu) => teks('', 80)(satu).toLowerCase() || null, 1000);
const MODERASI = bentuk({
  users: teksIsi,
  words: teksIsi,
  perUserMax: bulat(0, { min: 0, maks: 10_000 }),
  perUserSec: bulat(60, { min: 5, maks: 86_400 }),
});
const DONASI = bentuk({
  minEffectRp: bulat(1000, { min: 0, maks: 1e9 }),
  maksJalan: bulat(1000, { min: 1, maks: 100_000 }),
  alert: boolean(true),
  tts: boolean(true),
  filter: boolean(true),
});

/** An administrator's document for the accounts that are made from then on. */
interface Bawaan {
  isi: unknown;
  versi: number;
  /** Absent in one that was kept without it, which is everybody's. */
  pada?: number;
  /** The version of the one before that somebody began with. Former services kept the whole of it in here. */
  lama?: number | Bawaan;
}

/** In characters: far more than the largest real document has. */
const DOKUMEN_MAKS = 1024 * 1024;
export const TERLALU_BESAR = { pesan: 'Pengaturan ini terlalu besar untuk disimpan. Hapus sebagian isinya dulu.' };

/** Records are laid over each other field by field; anything else replaces. */
function timpa(dasar: unknown, atas: unknown): unknown {
  if (!adalahRekam(dasar) || !adalahRekam(atas)) return atas;
  const baru = Object.entries(atas).map(([kunci, isi]) => [kunci, timpa(ambilMilik(dasar, kunci), isi)]);
  return { ...dasar, ...Object.fromEntries(baru) };
}

/** What the streamers have set: documents, the overlay and each game's settings. */
export function buatSetelan(gudang: Gudang, versiTangga = 'lama') {
  const dok = (akun: string, nama: string): Dokumen =>
    gudang.ambil<Dokumen>(`dok/${akun}/${nama}`) ?? { data: {}, version: 0 };

  function periksaBesar(isi: unknown) {
    if (JSON.stringify(isi).length <= DOKUMEN_MAKS) return;
    throw new GalatLayanan('dokumen_terlalu_besar', TERLALU_BESAR);
  }

  function periksaVersi(version: unknown, lama: number) {
    if (version !== lama) throw new GalatLayanan('versi_bentrok', { version: lama });
  }

  /** How often the overlay and each game's settings were saved, by kind; a document has its own number. */
  const semuaVersi = (akun: string) => gudang.ambil<Record<string, number>>(`versi/${akun}`) ?? {};
  const versi = (akun: string, jenis: string) => ambilMilik(semuaVersi(akun), jenis) ?? 0;

  /** Answers with the new version. Older pages send none: theirs replaces whatever is there. */
  async function simpan(akun: string, jenis: string, kunci: string, isi: unknown, version: unknown) {
    const lama = versi(akun, jenis);
    periksaVersi(version ?? lama, lama);
    periksaBesar(isi);
    // First the number: should the other not get onto the disk, a page looks once more than it needs to.
    gudang.simpan(`versi/${akun}`, { ...semuaVersi(akun), [jenis]: lama + 1 });
    await gudang.simpan(kunci, isi);
    return lama + 1;
  }

  const jalan = new Map<string, number>();

  /** Cleaned settings are kept, since every event of a live reads them. */
  const bersih = new Map<string, { dari: unknown; isi: unknown }>();
  function sekali<T>(kunci: string, dari: unknown, buat: () => T): T {
    const ada = bersih.get(kunci);
    if (ada && ada.dari === dari) return ada.isi as T;
    const isi = buat();
    bersih.set(kunci, { dari, isi });
    return isi;
  }

  /** What the account began with: a later default must not change the rules of a streamer, least of all in a live. */
  function bawaan(akun: string, id: string) {
    const dibuat = gudang.ambil<Akun>(`akun/${akun}`)?.dibuat ?? 0;
    let satu = gudang.ambil<Bawaan>(`bawaan/${id}`);
    while (satu?.pada && satu.pada > dibuat) {
      satu = typeof satu.lama === 'number' ? gudang.ambil<Bawaan>(`bawaan/${id}/${satu.lama}`) : satu.lama;
    }
    return satu?.isi;
  }

  /** Puts a former default aside for the accounts that were made in its time. Without any, the one before takes its place. */
  function sisihkanBawaan(id: string, satu: Bawaan['lama'], sampai: number): number | undefined {
    if (typeof satu !== 'object') return satu;
    const { pada = 0, versi } = satu;
    const lama = sisihkanBawaan(id, satu.lama, pada);
    if (!gudang.daftar<Akun>('akun/').some(({ dibuat }) => dibuat >= pada && dibuat < sampai)) return lama;
    gudang.simpan(`bawaan/${id}/${versi}`, { ...satu, lama } satisfies Bawaan);
    return versi;
  }

  function game(akun: string, id: string) {
    const kunci = `game/${akun}/${id}`;
    const milik = gudang.ambil(kunci);
    const tersimpan = milik ?? bawaan(akun, id);
    const aturan = cariGame(id);
    if (!aturan) throw new GalatLayanan('game_tidak_dikenal');
    return sekali(kunci, tersimpan, () => {
      const isi = tersimpan ? aturan.bersihkan(tersimpan) : aturan.bawaan();
      const melayang = !milik && id === 'tangga' && versiTangga === 'melayang';
      return melayang ? aturan.bersihkan(timpa(isi, { aturan: { versi: versiTangga } })) : isi;
    });
  }

  return {
    /** All that the account has set, and what it plays by without having set it. */
    semua: (akun: string) =>
      [`dok/${akun}/`, `overlay/${akun}`, `game/${akun}/`, `profil/${akun}`, 'bawaan/'].flatMap((awalan) =>
        gudang.daftar(awalan),
      ),
    dok,
    versi,
    /** The version of everything that the account has set, by kind. */
    daftarVersi: (akun: string) => [
      ...NAMA_DOK.map((nama) => [nama, dok(akun, nama).version] as const),
      ...Object.entries(semuaVersi(akun)),
    ],
    async simpanDok(akun: string, nama: string, masuk: unknown) {
      const { data, version } = keRekam(masuk);
      const lama = dok(akun, nama).version;
      periksaVersi(saringInt(version, 0, Number.MAX_SAFE_INTEGER, -1), lama);
      periksaBesar(data);
      await gudang.simpan(`dok/${akun}/${nama}`, { data, version: lama + 1 });
      return lama + 1;
    },
    overlay: (akun: string) => gudang.ambil<Record<string, unknown>>(`overlay/${akun}`) ?? {},
    simpanOverlay: (akun: string, masuk: unknown, version?: unknown) =>
      simpan(akun, 'overlay', `overlay/${akun}`, keRekam(masuk), version),

    game,
    /** The game as the account's settings have it played; nothing for a game without rules. */
    main(akun: string, id: string) {
      const aturan = cariAturan(id);
      if (!aturan) return undefined;
      const isi = game(akun, id);
      return sekali(`main/${akun}/${id}`, isi, () => aturan.main(isi, jalan.get(`${akun}/${id}`)));
    },
    /** Takes the length of a running round's road; true when it is another than before. */
    aturJalan(akun: string, id: string, panjang: number) {
      const kunci = `${akun}/${id}`;
      if (panjang === jalan.get(kunci)) return false;
      jalan.set(kunci, panjang);
      bersih.delete(`main/${kunci}`);
      return true;
    },
    caraRoblox(akun: string, id: IdGameRoblox) {
      const isi = game(akun, id);
      return sekali(`main/${akun}/${id}`, isi, () => DAFTAR_ROBLOX[id].cara(isi));
    },
    async simpanGame(akun: string, id: string, masuk: unknown, version?: unknown) {
      const aturan = cariGame(id);
      if (!aturan) throw new GalatLayanan('game_tidak_dikenal');
      return simpan(akun, `game/${id}`, `game/${akun}/${id}`, aturan.bersihkan(masuk), version);
    },
    /** Makes an account's document the one that new accounts begin with. */
    async jadikanBawaan(akun: string, id: string) {
      const isi = game(akun, id);
      const sebelum = gudang.ambil<Bawaan>(`bawaan/${id}`);
      const versi = (sebelum?.versi ?? 0) + 1;
      const pada = Date.now();
      const lama = sisihkanBawaan(id, sebelum, pada);
      await gudang.simpan(`bawaan/${id}`, { isi, versi, pada, lama } satisfies Bawaan);
      const { events } = keRekam(isi);
      return { events: Array.isArray(events) ? events.length : 0, versi };
    },
    profil: (akun: string) => timpa(setelanRoyaleBawaan(), gudang.ambil(`profil/${akun}`) ?? {}) as Rekam,
    ubahProfil(akun: string, masuk: unknown, version?: unknown) {
      const lama = gudang.ambil<Record<string, unknown>>(`profil/${akun}`);
      return simpan(akun, 'game/royale', `profil/${akun}`, { ...lama, ...keRekam(masuk) }, version);
    },

    moderasi(akun: string) {
      const { data } = dok(akun, 'kontrol');
      return sekali(`moderasi/${akun}`, data, () => MODERASI.bersihkan(keRekam(data).moderasi));
    },
    donasi(akun: string) {
      const { data } = dok(akun, 'donasi');
      return sekali(`donasi/${akun}`, data, () => DONASI.bersihkan(data));
    },
    hargaGift: (id: unknown, nama: unknown) => cariGift(id, nama)?.coin ?? 1,
    namaHost(id: string) {
      const akun = gudang.ambil<Akun>(`akun/${id}`);
      return (akun && channelAktif(akun)?.nama) || akun?.nama || '';
    },
  };
}

export type LayananSetelan = ReturnType<typeof buatSetelan>;
