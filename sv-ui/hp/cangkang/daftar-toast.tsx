import './daftar-toast.css';
import { Ikon, Maskot } from '../../icons';
import { pakaiKeadaan, tutupToast } from '../../inti/toko';
import { cekSesiJalan, pilahToast } from '../../sambungan/live/sesi-hp';

/**
 * What is not saved yet, and the last two toasts. The phone shows none while viewers may see its screen; of a PC they see
 * the game window only.
 */
export function DaftarToastHp({ pc = false }: { pc?: boolean }) {
  const toasts = pakaiKeadaan((keadaan) => (pc ? keadaan.toasts : pilahToast(keadaan)));
  const belumTersimpan = pakaiKeadaan(
    (keadaan) => keadaan.simpanTertunda > 0 && keadaan.auth === 'in' && (pc || !cekSesiJalan(keadaan)),
  );
  if (toasts.length === 0 && !belumTersimpan) return null;
  return (
    <div className="hp-toast" aria-live="polite">
      {belumTersimpan && (
        <div role="status">
          <Ikon name="alert" size={18} />
          <span>Perubahan terakhir belum tersimpan. Dikirim lagi begitu server tersambung.</span>
        </div>
      )}
      {toasts.slice(-2).map(({ id, text, label, aksi, maskot }) => (
        <div key={id} role="status">
          {maskot && <Maskot pose={maskot} size={40} alt="" />}
          <span>{text}</span>
          {aksi && (
            <button
              type="button"
              className="btn kecil"
              onClick={() => {
                tutupToast(id);
                aksi();
              }}
            >
              {label}
            </button>
          )}
        </div>
      ))}
    </div>
  );
}
