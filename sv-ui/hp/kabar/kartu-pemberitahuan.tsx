/*
 * Draws the card for switching the phone's own notices on and off. Without the phone bridge
 * nothing is drawn, and a host that does not support `kabarAtur` gets a hint with a button to the
 * download page instead of the switch. The switch shows what the host answered, not what was
 * tapped, so it follows the host's state. Each call to the host runs through one wrapper,
 * `lakukan`, which turns success or failure into the status line below the switch.
 */
import { useEffect, useState } from 'react';
import { adaJembatanHp, hostHpDukung } from '../../host/info-hp';
import { ambilKeadaan } from '../../inti/toko';
import { BarisAturHp, KartuHp, SakelarHp } from '../../kit/hp';
import { pakaiMasihTerpasang } from '../../kit/kait';
import { TEKS_HP } from '../../teks/teks-hp';
import { bukaTautanLuar, panggilPonsel } from '../host/jembatan-ponsel';
import { HALAMAN_UNDUH_HP } from './apk';

/**
 * An empty `url` falls back to the fixed page as well as a missing one, because of `||`.
 */
export const bukaHalamanUnduh = (): void => void bukaTautanLuar(ambilKeadaan().hpApk?.url || HALAMAN_UNDUH_HP);

const PerbaruiDulu = () => (
  <>
    <p className="redup">{TEKS_HP.kabarHpPerbarui}</p>
    <button type="button" className="btn kecil" onClick={bukaHalamanUnduh}>
      {TEKS_HP.bukaHalamanUnduh}
    </button>
  </>
);

function AturPemberitahuan() {
  /** Null until the phone host has answered. */
  const [aktif, aturAktif] = useState<boolean | null>(null);
  const [pesan, aturPesan] = useState('');
  const terpasang = pakaiMasihTerpasang();

  /** Waits for the phone host; the result is the line to show. */
  async function lakukan(kerja: () => Promise<string>) {
    // Stands as the result until the work succeeds, so a rejected call shows the general error
    // although the catch is empty.
    let hasil = TEKS_HP.galatUmum;
    try {
      hasil = await kerja();
    } catch {}
    if (terpasang()) aturPesan(hasil);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once, when the card appears.
  useEffect(() => {
    // Sends no `aktif`, since it only wants the present state. If the call fails, `aktif` stays
    // null and the switch stays disabled.
    void lakukan(async () => {
      const jawaban = await panggilPonsel('kabarAtur', {});
      if (terpasang()) aturAktif(Boolean(jawaban.aktif));
      return '';
    });
  }, []);

  // The switch moves only when the answer arrives. Asked for true and answered with `aktif` false,
  // it stays off and the line tells of the refusal; a failed call leaves it as it was.
  function ganti(nyala: boolean) {
    aturPesan('');
    void lakukan(async () => {
      const jawaban = await panggilPonsel('kabarAtur', { aktif: nyala, periksa: nyala });
      if (terpasang()) aturAktif(Boolean(jawaban.aktif));
      return nyala && !jawaban.aktif ? TEKS_HP.kabarHpIzinDitolak : '';
    });
  }

  const coba = () =>
    lakukan(async () => {
      const isi = { id: 'uji', judul: TEKS_HP.kabarHpUjiJudul, isi: TEKS_HP.kabarHpUjiIsi };
      const { tampil } = await panggilPonsel('kabar', isi);
      return tampil ? TEKS_HP.kabarHpUjiTerkirim : TEKS_HP.kabarHpIzinDitolak;
    });

  // The test button needs `aktif` to be true: null and false both hide it. The status paragraph
  // stays in place even when empty, so that screen readers notice when its text changes.
  return (
    <>
      <BarisAturHp ikon="notifikasi" judul={TEKS_HP.kabarHpSakelar} isi={TEKS_HP.kabarHpIsi}>
        <SakelarHp on={aktif === true} nonaktif={aktif === null} onChange={ganti} label={TEKS_HP.kabarHpSakelar} />
      </BarisAturHp>
      {aktif && (
        <button type="button" className="btn kecil" onClick={coba}>
          {TEKS_HP.kabarHpUji}
        </button>
      )}
      <p className="hp-kabar-pesan" role="status">
        {pesan}
      </p>
    </>
  );
}

/** The phone's own notices of the same news, which come while the app is closed. */
export function KartuPemberitahuanHp() {
  if (!adaJembatanHp) return null;
  return (
    <KartuHp judul={TEKS_HP.kabarHpJudul} kelas="hp-kabar-hp">
      {hostHpDukung('kabarAtur') ? <AturPemberitahuan /> : <PerbaruiDulu />}
    </KartuHp>
  );
}
