import { tunggu } from '../../../shared/tunggu';
import { alamatAset, buatMuatGambar, type FolderAset, potongBingkai } from '../aset';
import { buatAudioAset, formatAudio, type OpsiAudioAset } from '../audio';
import { jalankanAntrean, type TugasMuat } from './antrean';
import { buatGudangSprite, tutupBitmap } from './gudang';
import { buatKabarAset, type LaporanAset, type ProgresAset } from './kabar';
import { type Kualitas, kualitasAset, skalaBitmap } from './kualitas';
import type { BerkasAtlas, EntriAtlas, Sprite } from './tipe';

export interface SetelanPemuat<Id extends string, Entri extends EntriAtlas> {
  /** The game's asset folder, relative to the page: "./tangga/". */
  folder: FolderAset;
  versi: string;
  /** The tables are read at every load, so rows may be added to them later. */
  atlas: Readonly<Record<Id, Entri>>;
  berkas: Readonly<Record<string, BerkasAtlas>>;
  audio?: OpsiAudioAset['tabel'];
  /** Sheets of a lower rank are fetched first, those of one rank by their path. It is given a frame of the sheet. */
  peringkat?(entri: Entri): number;
  /** The largest scale of a bitmap that the canvas can show; by default 1. */
  skalaMaks?(): number;
  /** A load with nothing to fetch tells the listeners of full progress once. */
  kabarKosong?: boolean;
}

export interface OpsiMuat {
  /** A name or 0 to 2; anything else is "sedang". */
  kualitas?: string | number;
  /** Also fetch what is loaded already. */
  paksa?: boolean;
  /** Only these groups. */
  grup?: readonly string[];
  /** Also the spare frames. */
  cadangan?: boolean;
  /** With a context the sounds are loaded too, the music among them only when asked. */
  audio?: BaseAudioContext | null;
  musik?: boolean;
  /** Files in flight. */
  paralel?: number;
  onProgres?(progres: ProgresAset): void;
}

/** A phone that changes its network loses all that is on its way. What was lost is fetched again, after a pause each time. */
const JEDA_SUSUL_MS = 2000;
const KALI_SUSUL = 3;

/** The loads of one quality. A load at another, or a forced one, begins the next and ends those that still run. */
interface Generasi {
  kualitas: Kualitas;
  /** The last load asked for, which a further one waits for. */
  terakhir?: Promise<LaporanAset>;
  siap: boolean;
}

/** Fetches a game's sheets and sounds and cuts the sprites. No load ever rejects: what fails is reported and absent. */
export function buatPemuatAset<Id extends string, Entri extends EntriAtlas>(setelan: SetelanPemuat<Id, Entri>) {
  const { folder, versi, atlas, peringkat = () => 0 } = setelan;
  const gudang = buatGudangSprite<Id, Entri>();
  const { dengar, umumkan } = buatKabarAset();
  const muatGambarAset = buatMuatGambar(folder);
  const audio = buatAudioAset({ folder, tabel: setelan.audio ?? {}, gagal: (isi) => umumkan('gagal', isi) });
  let kini: Generasi = { kualitas: 'sedang', siap: false };

  const dikenal = (id: string): id is Id => Object.hasOwn(atlas, id);
  const ambil = (id: Id): Sprite<Entri> | null => gudang.sprite.get(id) ?? null;

  async function potongLembar(berkas: string, ids: readonly Id[], generasi: Generasi) {
    const lembar = await muatGambarAset(berkas);
    let dipakai = false;
    try {
      for (const id of ids) {
        if (generasi !== kini) return;
        const skala = skalaBitmap(atlas[id], generasi.kualitas, setelan.skalaMaks?.());
        const bmp = await potongBingkai(lembar, atlas[id], skala);
        if (generasi !== kini) return tutupBitmap(bmp);
        gudang.simpan(id, atlas[id], bmp, skala);
        dipakai ||= bmp === lembar;
      }
    } finally {
      if (!dipakai) tutupBitmap(lembar);
    }
  }

  async function muatLembar(berkas: string, ids: Id[], generasi: Generasi): Promise<boolean> {
    try {
      await potongLembar(berkas, ids, generasi);
      return true;
    } catch (galat) {
      if (generasi !== kini) return false;
      const alasan = galat instanceof Error ? galat.message : String(galat);
      for (const id of ids) if (!ambil(id)) gudang.gagal.set(id, alasan);
      umumkan('gagal', { id: ids.length === 1 ? ids[0] : null, ids, berkas, alasan });
      return false;
    }
  }

  function tugasGambar(ids: readonly Id[], generasi: Generasi): TugasMuat[] {
    const lembar = new Map<string, Id[]>();
    for (const id of ids) lembar.set(atlas[id].b, [...(lembar.get(atlas[id].b) ?? []), id]);
    return [...lembar]
      .sort(([a, [idA]], [b, [idB]]) => peringkat(atlas[idA]) - peringkat(atlas[idB]) || (a < b ? -1 : 1))
      .map(([berkas, isi]) => ({
        berkas,
        byte: setelan.berkas[berkas]?.byte || 1,
        jalan: () => muatLembar(berkas, isi, generasi),
      }));
  }

  function tugasAudio({ audio: ctx = null, musik }: OpsiMuat, gagal: string[]): TugasMuat[] {
    return audio.audioBelumSiap(ctx, { musik }).map(({ kunci, berkas, byte }) => ({
      berkas,
      byte,
      async jalan() {
        const buffer = await audio.muatBufferAudio(ctx, kunci);
        if (!buffer) gagal.push(kunci);
        return buffer !== null;
      },
    }));
  }

  function pilih({ grup, cadangan }: OpsiMuat): Id[] {
    return Object.keys(atlas)
      .filter(dikenal)
      .filter((id) => (cadangan || !atlas[id].cadangan) && (!grup || grup.includes(atlas[id].grup ?? '')));
  }

  function laporProgres({ onProgres }: OpsiMuat, progres: ProgresAset) {
    try {
      onProgres?.(progres);
    } catch (galat) {
      console.error('[aset] onProgres', galat);
    }
    umumkan('progres', progres);
  }

  /** Not what the service does not have, nor what came too slowly: that would only hold the game up. */
  const terputus = (id: Id) => gudang.gagal.has(id) && !/^HTTP|^waktu habis/.test(gudang.gagal.get(id) ?? '');

  async function susulkan(ids: readonly Id[], { paralel }: OpsiMuat, generasi: Generasi) {
    const berlaku = () => generasi === kini;
    for (let kali = 0; kali < KALI_SUSUL && berlaku() && ids.some(terputus); kali++) {
      await tunggu(JEDA_SUSUL_MS);
      await jalankanAntrean(tugasGambar(ids.filter(terputus), generasi), paralel || 4, berlaku, () => {});
    }
  }

  async function jalankan(opsi: OpsiMuat, generasi: Generasi): Promise<LaporanAset> {
    const { kualitas } = generasi;
    const mulai = performance.now();
    const diminta = pilih(opsi);
    const skala = (id: Id) => skalaBitmap(atlas[id], kualitas, setelan.skalaMaks?.());
    const perlu = diminta.filter((id) => opsi.paksa || ambil(id)?.skalaBmp !== skala(id));
    const gagalAudio: string[] = [];
    const tugas = [...tugasGambar(perlu, generasi), ...tugasAudio(opsi, gagalAudio)];
    const berlaku = () => generasi === kini;
    if (setelan.kabarKosong && !tugas.length) {
      umumkan('progres', { selesai: 0, total: 0, byte: 0, byteTotal: 0, rasio: 1, berkas: '', ok: true });
    }
    const byte = await jalankanAntrean(tugas, opsi.paralel || 4, berlaku, (progres) => laporProgres(opsi, progres));
    await susulkan(perlu, opsi, generasi);
    const gagal = diminta.filter((id) => !ambil(id));
    const ok = diminta.length - gagal.length;
    const ms = Math.round(performance.now() - mulai);
    const laporan = { ok, gagal, gagalAudio, ms, byte, memoriGambar: gudang.memori(), kualitas, versi };
    generasi.siap = true;
    if (berlaku()) umumkan('selesai', laporan);
    return laporan;
  }

  function muat(opsi: OpsiMuat = {}): Promise<LaporanAset> {
    const kualitas = kualitasAset(opsi.kualitas);
    if (opsi.paksa || kualitas !== kini.kualitas) kini = { kualitas, siap: false };
    const generasi = kini;
    // A load whose quality was given up while it waited still wants its groups, but must not bring that quality back.
    const lanjut = () => (generasi === kini ? jalankan(opsi, generasi) : muat({ ...opsi, kualitas: kini.kualitas }));
    generasi.terakhir = generasi.terakhir ? generasi.terakhir.then(lanjut) : lanjut();
    return generasi.terakhir;
  }

  /** One sprite, spare or not, at the present quality. */
  async function muatSprite(id: string): Promise<Sprite<Entri> | null> {
    if (!dikenal(id)) return null;
    if (!ambil(id)) await muatLembar(atlas[id].b, [id], kini);
    return ambil(id);
  }

  return {
    muat,
    /** Further groups at the present quality. */
    muatGrup: (grup: readonly string[], opsi?: OpsiMuat) => muat({ kualitas: kini.kualitas, ...opsi, grup }),
    muatSprite,
    /** The sprite when it is loaded; it starts no load. */
    ambil,
    buangGrup: (grup: string) => gudang.buang((info) => info.grup === grup),
    /** Releases every sprite and ends the loads that run. */
    lepasSemua() {
      kini = { kualitas: kini.kualitas, siap: false };
      gudang.buang(() => true);
      gudang.gagal.clear();
    },
    /** Why a sprite's load failed. */
    alasanGagal: (id: Id): string | null => gudang.gagal.get(id) ?? null,
    dengar,
    audio,
    alamat: (jalur: string) => alamatAset(folder, jalur),
    /** Bytes of all loaded bitmaps. */
    memoriGambar: gudang.memori,
    status: () => ({
      versi,
      siap: kini.siap,
      kualitas: kini.kualitas,
      sprite: gudang.sprite.size,
      gagal: [...gudang.gagal.keys()],
      gagalAudio: [...audio.gagalAudio],
      memoriGambar: gudang.memori(),
      format: formatAudio(),
    }),
  };
}
