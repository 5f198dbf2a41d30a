/*
 * Shows one card for each kind of gift, adds further gifts of that kind to it and lets it leave
 * when its time is up. A gift without a living card of its kind gets a new one, or goes into a
 * shared overflow card when five are showing. The remaining time on each card ties this together:
 * gifts set it, the frame update runs it down, and at zero or less the card is leaving.
 */
import { tulisAkhirNama } from '../../runtime/hud/penulis';
import { adalahKendaraan } from '../../shared/tanjakan/kendaraan';
import { AKSI_TANJAKAN, JENIS_LIKE } from '../../shared/tanjakan/tabel';
import type { Golongan } from '../tipe';
import { adaEmoji } from './ada-emoji';
import { amankanTeksHud, emojiAksi, fmtAngka, JENIS_BERGAMBAR } from './ikon';
import type { KonteksHud } from './konteks';
import { buatTundaTeks, type TundaTeks } from './tunda-teks';

const UMUR = 2.6;
const UMUR_LIKE = 1.6;
const MAKS = 5;
const LAMA_PERGI_MS = 350;

interface Toast {
  el: HTMLElement;
  n: number;
  names: string[];
  umur: number;
  kind: string;
  g: Golongan;
  teks: TundaTeks;
}

/** The gift notices: one a kind, which counts on while it shows. */
export function buatToast(k: KonteksHud) {
  const kolom = k.el('h-toasts');
  const isi = new Map<string, Toast>();
  const lain = { el: null as HTMLElement | null, n: 0, umur: 0 };

  function banyakHidup() {
    let n = 0;
    for (const toast of isi.values()) if (toast.umur > 0) n++;
    return n;
  }

  function pergi(el: HTMLElement, selesai: () => void) {
    el.classList.add('pergi');
    setTimeout(() => {
      // A gift that came meanwhile has taken this class off the overflow card again, so the old
      // timer must leave that card in place.
      if (!el.classList.contains('pergi')) return;
      el.remove();
      selesai();
    }, LAMA_PERGI_MS);
  }

  function tambahLain(n: number) {
    lain.n += n;
    lain.umur = UMUR;
    if (!lain.el) {
      lain.el = document.createElement('div');
      lain.el.className = 'h-toast lain kp';
      lain.el.innerHTML =
        '<span class="i em">🎁</span><span class="t"><b class="judul"></b><small>efek lain ikut bekerja</small></span>';
      kolom.append(lain.el);
    }
    k.lepas(lain.el, 'pergi');
    lain.el.querySelector('.judul')!.textContent = `+${fmtAngka(lain.n)} gift lainnya`;
  }

  function buat(kind: string, g: Golongan): Toast {
    const el = document.createElement('div');
    el.className = `h-toast ${g === 'musuh' ? 'musuh' : 'bantu'} kp`;
    const bergambar = adalahKendaraan(kind) || JENIS_BERGAMBAR.has(kind) || !adaEmoji();
    const ikon = bergambar ? k.gambarAksi(kind, '') : amankanTeksHud(emojiAksi(kind));
    el.innerHTML = `<span class="i ${bergambar ? 'gbr' : 'em'}">${ikon}</span><span class="t"><b class="judul"></b><small class="akhir-nama"></small></span>`;
    // The overflow card stays last in the column, so new cards go in before it.
    if (lain.el) lain.el.before(el);
    else kolom.append(el);
    const [judul, kecil] = el.querySelectorAll('.judul, small');
    const toast: Toast = {
      el,
      n: 0,
      names: [],
      umur: 0,
      kind,
      g,
      teks: buatTundaTeks(k, () => {
        // The count is read at the moment of writing, so a delayed write includes the gifts that
        // came in between.
        judul.textContent = `${k.namaAksi(kind, toast.g)} ×${fmtAngka(toast.n)}`;
        const datang = toast.g === 'musuh' ? 'tim mundur datang!' : 'tim maju datang!';
        tulisAkhirNama(kecil, toast.names.length > 0 ? 'dari ' : datang, toast.names.join(', '));
        k.ulang(el, 'baru');
      }),
    };
    return toast;
  }

  return {
    toast(kind: string, n: number, names: readonly string[] = [], golongan: Golongan | '' = '') {
      if (!Object.hasOwn(AKSI_TANJAKAN, kind)) return;
      let toast = isi.get(kind);
      if (!toast || toast.umur <= 0) {
        // Leaving cards do not count. With five alive, 3 gifts of a sixth kind add 3 to the
        // overflow card, and their names are dropped.
        if (banyakHidup() >= MAKS) {
          tambahLain(n);
          return;
        }
        // The leaving card of this kind goes at once. Its timer still fires, but finds a newer
        // entry in the map and keeps it.
        toast?.el.remove();
        toast = buat(kind, golongan || AKSI_TANJAKAN[kind].g);
        isi.set(kind, toast);
      }
      toast.n += n;
      for (const nama of names) {
        if (toast.names.length < 3 && !toast.names.includes(nama)) toast.names.push(nama);
      }
      toast.umur = JENIS_LIKE.has(kind) ? UMUR_LIKE : UMUR;
      k.lepas(toast.el, 'pergi');
      toast.teks.tulis();
    },
    update(dt: number) {
      for (const toast of isi.values()) {
        if (toast.umur <= 0) continue;
        toast.teks.susul();
        toast.umur -= dt;
        if (toast.umur > 0) continue;
        pergi(toast.el, () => {
          if (isi.get(toast.kind) === toast) isi.delete(toast.kind);
        });
      }
      if (!lain.el || lain.umur <= 0) return;
      lain.umur -= dt;
      if (lain.umur > 0) return;
      // The count restarts as the card begins to leave; a gift within those 350 ms brings the same
      // element back, counting from zero.
      lain.n = 0;
      pergi(lain.el, () => {
        lain.el = null;
      });
    },
    segarkan() {
      // Likes get the full 2.6 s here too; leaving cards are not revived.
      for (const toast of isi.values()) if (toast.umur > 0) toast.umur = UMUR;
    },
  };
}
