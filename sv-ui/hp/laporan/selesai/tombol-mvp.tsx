/*
 * Offers the sharing of a picture with a live's best gifters. The picture's fixed parts are
 * prepared as soon as the button can appear; names and time are added on the tap, and the whole
 * goes to `bagikanKartuMvp`. The button stays away while there are no gifters or the device cannot
 * share files.
 */
import { useEffect, useState } from 'react';
import { Ikon } from '../../../icons';
import { kartuGameHp } from '../../../inti/katalog/game-hp';
import type { InfoGame } from '../../../inti/katalog/katalog-game';
import { pakaiKeadaan, tampilkanToast } from '../../../inti/toko';
import type { BarisSesi } from '../../../inti/toko/keadaan';
import { pakaiMasihTerpasang } from '../../../kit/kait';
import { TEKS_HP } from '../../../teks/teks-hp';
import { gifterTeratas } from '../hitung';
import { namaDisembunyikanPapan, namaTampilPenonton } from '../samaran';
import { labelWaktuSesi } from '../teks';
import type { MuatGift } from '../tipe';
import { bagikanKartuMvp, bisaBagikanBerkas, siapkanKartuMvp } from './gambar-mvp';

export interface PropsTombolKartuMvp {
  q: MuatGift;
  g: InfoGame;
  row: BarisSesi;
  samar: boolean;
  words: readonly unknown[];
}

/** Shares a picture of the three best gifters, on devices that can share pictures. */
export function TombolKartuMvp({ q, g, row, samar, words }: PropsTombolKartuMvp) {
  const [sibuk, aturSibuk] = useState(false);
  const terpasang = pakaiMasihTerpasang();
  const look = pakaiKeadaan((keadaan) => keadaan.look);
  const juara = gifterTeratas(q.data ?? []).slice(0, 3);
  const tampil = juara.length > 0 && bisaBagikanBerkas();
  // A new object on each render, which is why the effect below depends on `g.id` and not on this.
  const bahan = { game: { name: g.name, kartu: kartuGameHp(g) }, merek: './logo.svg' };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the pictures change with the game only.
  useEffect(() => {
    if (tampil) void siapkanKartuMvp(bahan);
  }, [tampil, g.id]);
  // Comes after all hooks, since their order must be the same whether or not the button shows.
  if (!tampil) return null;

  async function bagikan() {
    aturSibuk(true);
    const opsi = { samar, sembunyi: namaDisembunyikanPapan(look, g.id), words };
    // Viewers' names pass through `namaTampilPenonton` here, so the picture follows the same
    // masking, hidden names and moderation words as the screen's options say.
    const data = {
      ...bahan,
      kapan: labelWaktuSesi(row.started_at),
      juara: juara.map((satu) => ({ ...satu, nama: namaTampilPenonton(satu, opsi).nama })),
    };
    try {
      await bagikanKartuMvp(data, TEKS_HP.rincianMvpJudul);
    } catch {
      tampilkanToast(TEKS_HP.rincianMvpGagal);
    } finally {
      // Sharing can outlast the button; its state is only reset while it is still mounted.
      if (terpasang()) aturSibuk(false);
    }
  }

  return (
    <button type="button" className="btn utama besar" disabled={sibuk} aria-busy={sibuk || undefined} onClick={bagikan}>
      <Ikon name="bagikan" size={18} />
      {TEKS_HP.rincianMvp}
    </button>
  );
}
