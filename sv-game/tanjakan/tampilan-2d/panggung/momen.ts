// The large gift cards and the round's result, on a canvas of their own over the page HUD; and the brand's plane.
import { gambarSpanduk, type OpsiSpanduk } from '../../../runtime/kanvas/gambar-spanduk';
import { geserRuangAtas } from '../../../shared/tanjakan/elemen-kanvas';
import {
  ADEGAN_25,
  buatKartuSplash,
  buatLapisAtas,
  buatMomenPodium,
  type LukisHasil,
  letakElemen,
  RENDER_25,
} from '../../kanvas';
import type { Isyarat2d, Pentas2d } from '../keadaan';
import type { Ctx } from '../kuas';

export function buatMomen2d(opsi: Pick<Pentas2d, 'G' | 'S'> & Isyarat2d & { lukisHasil: LukisHasil }) {
  const kartu = buatKartuSplash(opsi);
  const podium = buatMomenPodium(opsi);
  const lapis = buatLapisAtas();
  const spanduk: OpsiSpanduk = {};

  const aktif = () => kartu.aktif() || podium.aktif();

  function ronde() {
    kartu.bersihkan();
    podium.tutup();
  }

  function gambarUdara(ctx: Ctx) {
    const { on, uk, y } = letakElemen('pesawat');
    if (!on) return;
    const { W, H, arah, waktu } = RENDER_25;
    spanduk.W = W;
    spanduk.y = ((arah === 'tegak' ? 0.3 : 0.24) + y + geserRuangAtas(ADEGAN_25.ovl, 0.24 + y)) * H;
    spanduk.skala = (arah === 'tegak' ? 0.42 : 0.36) * uk;
    spanduk.tahan = opsi.S.fase === 'hasil' || aktif();
    gambarSpanduk(ctx, waktu, spanduk);
  }

  /** `tambahan` draws what must stay above the cards. `tertutup`: a scene on the main canvas is to cover them. */
  function gambarAtas(utama: Ctx, tambahan?: (ctx: Ctx) => void, tertutup = false) {
    if (!aktif() || tertutup) lapis.kosongkan();
    if (!aktif()) return;
    const ctx = tertutup ? utama : (lapis.siapkan() ?? utama);
    podium.gambar(ctx);
    kartu.gambar(ctx);
    tambahan?.(ctx);
  }

  return {
    splashBesar: kartu.besar,
    belumDibaca: kartu.belumDibaca,
    hasilSendiri: podium.tampil,
    perbarui(dt: number) {
      kartu.perbarui(dt);
      podium.perbarui(dt);
    },
    ronde,
    gambarUdara,
    gambarAtas,
    aktif,
    bersihkan() {
      ronde();
      lapis.kosongkan();
    },
  };
}
