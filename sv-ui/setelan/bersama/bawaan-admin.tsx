/*
 * Shows a bar with which a dev account makes a game's settings the app's default. After a second
 * click to confirm, it posts the on or off state of the game's overlay widgets, then reports the
 * answer or the failure in a toast.
 */
import './bilah.css';
import { panggilApi, pesanGalat } from '../../inti/api';
import { formatAngka } from '../../inti/dasar/angka';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import { ambilKeadaan, pakaiKeadaan, tampilkanToast } from '../../inti/toko';
import { TombolYakin } from '../../kit/tombol-yakin';

async function jadikanBawaanAplikasi(id: string): Promise<void> {
  const widgets = ambilKeadaan().look?.games?.[id]?.widgets;
  // A widget without an on value is sent as false.
  const on = Object.entries(widgets ?? {}).map(([kunci, widget]) => [kunci, Boolean(widget?.on)]);
  // Null says that the game has no widget settings at all, which differs from an empty set.
  const body = { overlay: widgets ? { on: Object.fromEntries(on) } : null };
  try {
    const { events, versi } = await panggilApi<'bawaanGame'>(`/v1/dev/bawaan/${id}`, {
      method: 'POST',
      body,
    });
    tampilkanToast(
      `Setelan ini jadi bawaan aplikasi (${formatAngka(events)} event, versi ${versi}). Ikut di pembaruan aplikasi berikutnya.`,
    );
  } catch (galat) {
    tampilkanToast(`Gagal menjadikan bawaan: ${pesanGalat(galat)}`);
  }
}

export function BilahBawaanAdmin({ id }: { id: string }) {
  const dev = pakaiKeadaan(({ me }) => me?.dev === true);
  // Needs both a dev account and a game whose definition allows it.
  if (!dev || !ambilDefinisiGame(id)?.adminBawaan) return null;
  return (
    <div className="sk-bilah admin">
      <span>
        <b>Khusus admin Sorvani:</b> simpan setelan game ini sebagai bawaan untuk semua pengguna baru.
      </span>
      <TombolYakin
        class="btn kecil"
        confirmText="Klik lagi untuk menjadikan bawaan"
        onConfirm={() => void jadikanBawaanAplikasi(id)}
      >
        Jadikan bawaan aplikasi
      </TombolYakin>
    </div>
  );
}
