// The kit's impact bursts, on a canvas and a clock of their own: they keep their pace under slow motion.
import { tingkatAksi } from '../../../shared/tanjakan/tabel';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import {
  buatEfekBenturan,
  buatLapisAtas,
  type EfekBenturan,
  guncangKamera,
  hitungKuatTingkat,
  type Proyeksi,
  RENDER_25,
} from '../../kanvas';
import type { AktorPendorong, KaitPendorong, RuangInti } from '../../tipe';
import type { Host25 } from './host';

export interface OpsiLapisPukulan {
  game: { G: Pick<RuangInti, 'perisai'>; pendorong25?: { kait?: KaitPendorong } };
  host: Pick<Host25, 'depanU' | 'belakangU' | 'tembus'>;
  proj?(): Proyeksi;
  aktif?(): boolean;
}

export interface LapisPukulan {
  picuUji(aktor: Pick<AktorPendorong, 'tim'>, kuat: number): void;
  hentikan(): void;
}

/** Only a heavy hit whitens the screen: a crowd's small ones would veil it for good. */
const KILAT_MIN = 0.6;
/** A burst that is no stronger than the last one is left out for so long, ms. */
const JEDA_MS = 600;
const kuatTiba = (kind: string, kuat: number) =>
  hitungKuatTingkat(Math.min(5, Math.ceil((tingkatAksi(kind) || 1) / 2))) * (kuat >= 1 ? 1 : 0.6);

/** Adds a burst to every pusher that arrives or merges. Null when the game has no such hooks, or has it already. */
export function pasangLapisPukulan(opsi: OpsiLapisPukulan): LapisPukulan | null {
  const { game, host, proj = () => RENDER_25.proj, aktif = () => true } = opsi;
  const kait = game.pendorong25?.kait;
  if (!kait || (kait.tiba && 'pukulan' in kait.tiba)) return null;
  const { tiba, tambah } = kait;
  const lapis = buatLapisAtas('pukulan', 5);
  let efek: EfekBenturan | undefined;
  let permintaan = 0;
  let lalu: number | null = null;
  let sepiSampai = 0;
  let kuatLalu = 0;

  function bingkai(kini: number) {
    permintaan = 0;
    if (!efek) return;
    efek.perbarui(lalu === null ? 1 / 60 : Math.min(0.05, (kini - lalu) / 1000));
    const { kilat } = efek.keadaan();
    const ctx = efek.hidup() || kilat > KILAT_MIN ? lapis.siapkan() : null;
    lalu = ctx ? kini : null;
    if (!ctx) return lapis.kosongkan();
    efek.gambarBelakang(ctx);
    efek.gambar(ctx);
    host.tembus(ctx);
    if (kilat > KILAT_MIN && !RENDER_25.kurangGerak) {
      ctx.globalAlpha = Math.min(0.5, kilat - KILAT_MIN);
      ctx.fillStyle = '#FFFFFF';
      ctx.fillRect(-20, -20, RENDER_25.W + 40, RENDER_25.H + 40);
    }
    permintaan = requestAnimationFrame(bingkai);
  }

  function pukul({ tim }: Pick<AktorPendorong, 'tim'>, kuat: number) {
    if (typeof requestAnimationFrame !== 'function' || !(permintaan || lapis.siapkan())) return;
    const maju = tim !== 'musuh';
    const u = maju ? host.belakangU() : host.depanU();
    const { x, y } = proj().keLayar(u, 0, 0.9);
    const keKanan = proj().keLayar(u + 1, 0, 0.9).x >= x;
    efek ??= buatEfekBenturan({ kualitas: RENDER_25.kualitas });
    efek.picu({ x, y, kuat, warna: maju ? WARNA_TIM.maju : WARNA_TIM.mundur, arah: maju === keKanan ? 1 : -1 });
    if (kuat >= 0.5) guncangKamera(Math.min(0.9, 0.2 + 0.5 * kuat));
    permintaan ||= requestAnimationFrame(bingkai);
  }

  function iringi(aktor: AktorPendorong, kuat: number) {
    const kini = performance.now();
    if (!aktif() || (aktor.tim === 'musuh' && game.G.perisai) || (kini < sepiSampai && kuat <= kuatLalu)) return;
    sepiSampai = kini + JEDA_MS;
    kuatLalu = kuat;
    try {
      pukul(aktor, kuat);
    } catch {
      // An ornament must not stop the pushers' queue.
    }
  }

  const tibaBaru = (aktor: AktorPendorong, kuat: number) => {
    tiba?.(aktor, kuat);
    iringi(aktor, kuatTiba(aktor.kind, kuat));
  };
  kait.tiba = Object.assign(tibaBaru, { pukulan: true });
  kait.tambah = (aktor, kuat) => {
    tambah?.(aktor, kuat);
    iringi(aktor, 0.12 + 0.1 * kuat);
  };

  return {
    picuUji: pukul,
    hentikan() {
      if (permintaan) cancelAnimationFrame(permintaan);
      permintaan = 0;
      lalu = null;
      lapis.lepas();
      Object.assign(kait, { tiba, tambah });
    },
  };
}
