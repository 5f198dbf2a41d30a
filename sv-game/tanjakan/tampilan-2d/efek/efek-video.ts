import { jepitSatu } from '../../../runtime/kanvas/easing';
import { gambarPendar, gradienBulat } from '../../kanvas/gambar/cahaya';
import { ambilGambar2d, type Ctx, muatJson2d, pesanGambar2d } from '../kuas';

export const NAMA_EFEK = {
  hujanBadai: 'hujan-badai',
  kilat: 'kilat',
  kembangApi: 'kembang-api-2',
  banjirRob: 'banjir-rob',
  apiGedung: 'api-gedung',
  bara: 'bara',
  asap: 'asap-hitam',
  ledakan: 'ledakan-1',
  ledakanBesar: 'ledakan-2',
  ombak: 'ombak',
  percikan: 'percikan',
  debu: 'debu',
  longsor: 'longsor',
  pusaran: 'pusaran',
  kubahMaju: 'kubah-badai-seribu-bilah',
  kubahMundur: 'kubah-kawah-neraka',
} as const;

/** A sheet's cells run left to right, then top to bottom. */
export interface ManifesEfek {
  file: string;
  frameW: number;
  frameH: number;
  cols: number;
  rows: number;
  frames?: number;
  fps?: number;
  /** Any other than "loop" plays once and holds its last frame. */
  mode?: string;
  blend?: string;
}

interface Efek {
  keadaan: 'muat' | 'ada' | 'tidak';
  meta?: ManifesEfek;
  rel?: string;
  /** The sheet cut into its cells, while it is in use; empty until they are ready. */
  sel?: ImageBitmap[];
  /** Seconds since it was last drawn. */
  diam: number;
}

interface Main {
  nama: string;
  t: number;
  x: number;
  y: number;
  w: number;
  /** 0 takes the sheet's aspect. */
  h: number;
  alfa: number;
  /** A fixed length in seconds; 0 is the animation's own. */
  sampai: number;
  /** Whether (x, y) is the centre, or else the top left corner. */
  tengah: boolean;
  /** Strength of a dark halo behind it. */
  gelap: number;
}

const MAIN_MAKS = 12;
const LAMA_TANPA_MANIFES = 1.2;
/** The cells of an effect that has not been drawn for so long are given back, s. */
const UMUR_SEL = 30;
const MAIN_BAWAAN = { t: 0, x: 0, y: 0, w: 200, h: 0, alfa: 1, sampai: 0, tengah: true, gelap: 0 };
const HALO = gradienBulat([
  [0, 'rgba(8,10,28,1)'],
  [1, 'rgba(8,10,28,0)'],
]);

const jumlahBingkai = ({ frames, cols, rows }: ManifesEfek) => Math.max(1, frames || cols * rows || 1);
const fpsEfek = ({ fps }: ManifesEfek) => fps || 12;

function nomorBingkai(meta: ManifesEfek, waktu: number): number {
  const i = Math.floor(Math.max(0, waktu) * fpsEfek(meta));
  return meta.mode === 'loop' ? i % jumlahBingkai(meta) : Math.min(jumlahBingkai(meta) - 1, i);
}

/**
 * A canvas holds on to the whole of every picture that a frame draws from. Past some 32 MB it stops to paint in
 * mid-frame, and three sheets of weather are a third of that.
 */
async function potongSel(efek: Efek, meta: ManifesEfek, lembar: HTMLImageElement) {
  const { frameW, frameH, cols } = meta;
  const potong = (_: unknown, i: number) =>
    createImageBitmap(lembar, (i % cols) * frameW, Math.floor(i / cols) * frameH, frameW, frameH);
  efek.sel = [];
  try {
    await lembar.decode();
    efek.sel = await Promise.all(Array.from({ length: jumlahBingkai(meta) }, potong));
  } catch {
    // The sheet itself serves.
  }
}

/** The larger effects, played from sprite sheets that are fetched when they are first asked for. */
export function buatEfekVideo({ kualitas = 'sedang' }: { kualitas?: string } = {}) {
  const semua = new Map<string, Efek>();
  const berjalan: Main[] = [];

  async function ambil(nama: string, efek: Efek) {
    for (const calon of kualitas === 'rendah' ? [`${nama}-ringan`, nama] : [nama]) {
      const meta = await muatJson2d<ManifesEfek>(`efek/${calon}.json`).catch(() => null);
      if (!(meta?.file && meta.frameW > 0 && meta.cols > 0)) continue;
      const rel = `efek/${meta.file}`;
      Object.assign(efek, { keadaan: 'ada', meta, rel });
      return pesanGambar2d(rel);
    }
    efek.keadaan = 'tidak';
  }

  function muat(nama: string): Efek {
    let efek = semua.get(nama);
    if (!efek) {
      efek = { keadaan: 'muat', diam: 0 };
      semua.set(nama, efek);
      void ambil(nama, efek);
    }
    return efek;
  }

  /** Height over width; null until the manifest has come. */
  function rasio(nama: string): number | null {
    const { meta } = muat(nama);
    return meta ? meta.frameH / meta.frameW : null;
  }

  function gambar(
    ctx: Ctx,
    nama: string,
    waktu: number,
    x: number,
    y: number,
    w: number,
    h: number,
    alfa = 1,
    blend?: string,
  ): boolean {
    const efek = muat(nama);
    const { meta } = efek;
    const lembar = ambilGambar2d(efek.rel);
    if (!meta || !lembar) return false;
    if (!efek.sel) void potongSel(efek, meta, lembar);
    efek.diam = 0;
    const { frameW, frameH, cols } = meta;
    const i = nomorBingkai(meta, waktu);
    const cara = blend ?? meta.blend;
    ctx.save();
    ctx.globalAlpha *= jepitSatu(alfa);
    if (cara === 'screen' || cara === 'lighter') ctx.globalCompositeOperation = cara;
    const sel = efek.sel?.[i];
    if (sel) ctx.drawImage(sel, x, y, w, h);
    else ctx.drawImage(lembar, (i % cols) * frameW, Math.floor(i / cols) * frameH, frameW, frameH, x, y, w, h);
    ctx.restore();
    return true;
  }

  function selesai({ nama, t, sampai }: Main) {
    const { keadaan, meta } = muat(nama);
    return keadaan === 'tidak' || t > (sampai || (meta ? jumlahBingkai(meta) / fpsEfek(meta) : LAMA_TANPA_MANIFES));
  }

  function kotakMain({ nama, t, x, y, w, h, sampai, tengah }: Main) {
    const aspek = rasio(nama);
    if (aspek === null) return null;
    const tinggi = h || w * aspek;
    const pudar = sampai ? Math.min(1, (sampai - t) / 0.5) : 1;
    return { kiri: tengah ? x - w / 2 : x, atas: tengah ? y - tinggi / 2 : y, tinggi, pudar };
  }

  return {
    muat,
    rasio,
    gambar,
    siap: (nama: string): boolean => ambilGambar2d(muat(nama).rel) !== null,
    main(nama: string, opsi: Partial<Omit<Main, 'nama' | 't'>> = {}) {
      muat(nama);
      if (berjalan.push({ ...MAIN_BAWAAN, ...opsi, nama }) > MAIN_MAKS) berjalan.shift();
    },
    perbarui(dt: number) {
      for (const efek of semua.values()) {
        efek.diam += dt;
        if (efek.diam < UMUR_SEL || !efek.sel?.length) continue;
        for (const sel of efek.sel) sel.close();
        efek.sel = undefined;
      }
      for (let i = berjalan.length - 1; i >= 0; i--) {
        berjalan[i].t += dt;
        if (selesai(berjalan[i])) berjalan.splice(i, 1);
      }
    },
    /** The darkness behind them, which belongs beneath all that is to be read. */
    gambarGelap(ctx: Ctx) {
      for (const satu of berjalan) {
        const { t, w, gelap } = satu;
        const k = gelap > 0 && kotakMain(satu);
        if (!k) continue;
        gambarPendar(ctx, HALO, k.kiri + w / 2, k.atas + k.tinggi / 2, 0.6 * w, gelap * k.pudar * Math.min(1, t / 0.3));
      }
    },
    gambarSekali(ctx: Ctx) {
      for (const satu of berjalan) {
        const k = kotakMain(satu);
        if (k) gambar(ctx, satu.nama, satu.t, k.kiri, k.atas, satu.w, k.tinggi, satu.alfa * k.pudar);
      }
    },
    aktif: (nama: string): boolean => berjalan.some((satu) => satu.nama === nama),
    keadaan: (nama: string) => semua.get(nama)?.keadaan ?? '',
  };
}

export type EfekVideo = ReturnType<typeof buatEfekVideo>;
