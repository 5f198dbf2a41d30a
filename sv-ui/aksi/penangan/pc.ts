import { wajibHost } from '../../host/desktop';
import { normalkanJendela } from '../../inti/model-aksi/langkah/tombol';
import type { TabelPenangan } from './alat';

// Keys and clicks in windows of this PC.

export const PENANGAN_PC: TabelPenangan = {
  'pc.tombol': ({ win, keys = [], tahan }) => wajibHost('pc').keys(normalkanJendela(win), keys, Number(tahan) || 40),
  'pc.klik': ({ win, x, y, tombol }) =>
    wajibHost('pc').click(normalkanJendela(win), Number(x) || 0.5, Number(y) || 0.5, tombol || 'kiri'),
  'pc.fokus': ({ win }) => wajibHost('pc').focus(normalkanJendela(win)),
};
