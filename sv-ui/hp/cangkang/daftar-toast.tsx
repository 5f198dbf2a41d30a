import { pilahToast } from '../../host/ponsel/sesi';
import { Maskot } from '../../icons';
import { pakaiKeadaan, tutupToast } from '../../inti/toko';

/** The last two toasts. The phone shows none while viewers may see its screen; of a PC they see the game window only. */
export function DaftarToastHp({ pc = false }: { pc?: boolean }) {
  const toasts = pakaiKeadaan((keadaan) => (pc ? keadaan.toasts : pilahToast(keadaan)));
  if (toasts.length === 0) return null;
  return (
    <div className="hp-toast" aria-live="polite">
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
