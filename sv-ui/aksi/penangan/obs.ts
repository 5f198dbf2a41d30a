/*
 * Checks the fields of OBS steps and builds their requests, then passes them to one function that
 * always throws. A step with bad fields fails with its own message, and a valid one fails because
 * OBS isn't connected.
 */
import { AKSI_MEDIA_OBS, kodeTombolObs, PERINTAH_OBS, uraiKombinasi } from '../../inti/model-aksi/langkah/tombol';
import { type TabelPenangan, tombolTerisi } from './alat';

/** A request of OBS's WebSocket protocol. There is no link to OBS, so every one is refused. */
async function mintaObs(_permintaan: string, _isi: Record<string, unknown> = {}): Promise<void> {
  throw new Error('OBS belum tersambung. Sambungkan di Akun › Sambungan › Overlay & OBS.');
}

/**
 * "Ctrl+F5" is split into its modifiers and the key F5, giving control true and the other two
 * false. A key without an OBS code, such as VolumeUp, throws here.
 */
function tombolObs(teks: string): Record<string, unknown> {
  const { mods, key } = uraiKombinasi(teks);
  const keyId = kodeTombolObs(key);
  if (!keyId) throw new Error(`Tombol ${key || '(kosong)'} tidak bisa dikirim ke OBS`);
  const ada = (nama: string) => mods.includes(nama);
  return { keyId, keyModifiers: { shift: ada('Shift'), control: ada('Ctrl'), alt: ada('Alt') } };
}

export const PENANGAN_OBS: TabelPenangan = {
  'obs.scene': ({ scene }) => mintaObs('SetCurrentProgramScene', { sceneName: scene }),
  async 'obs.sementara'({ sec }, _nilai, _signal, { suaraSelesai }) {
    // A step without a length needs `suaraSelesai` from its context to know when to end; with
    // neither it is refused.
    if (!Number(sec) && !suaraSelesai) {
      throw new Error('Scene sementara tanpa lama hanya bisa di dalam "Selama suara berbunyi"');
    }
    await mintaObs('GetCurrentProgramScene');
  },
  'obs.source': ({ scene, source }) => mintaObs('GetSceneItemId', { sceneName: scene, sourceName: source }),
  'obs.media': ({ source, perintah = '' }) =>
    mintaObs('TriggerMediaInputAction', {
      inputName: source,
      mediaAction: (AKSI_MEDIA_OBS[perintah] ?? AKSI_MEDIA_OBS.ulang).aksi,
    }),
  async 'obs.tombol'({ keys }) {
    // One request carries one combination, so only the first filled entry is used.
    const [pertama] = tombolTerisi(keys);
    if (!pertama) throw new Error('Tombol OBS belum dipilih');
    await mintaObs('TriggerHotkeyByKeySequence', tombolObs(pertama));
  },
  async 'obs.perintah'({ nama = '' }) {
    // The table must not answer to inherited object names: a step naming "constructor" has to be
    // refused like an unknown command.
    if (!PERINTAH_OBS[nama]) throw new Error('Perintah OBS belum dipilih');
    await mintaObs('TriggerHotkeyByName', { hotkeyName: nama });
  },
};
