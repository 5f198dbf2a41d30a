// A page of the control app as a process of its own, which a test can send to sleep and close as a streamer does:
// tsx uji/halaman-proses.ts SERVICE REFRESH_TOKEN [hp]. It says "siap" once it is connected, and then the viewer of
// every gift that it acts on.
import { WebSocket } from 'ws';
import { buatPenyimpanan } from './penyimpanan';

const [server, refresh, hp] = process.argv.slice(2);

/** As the browser has it: a failed connection is an event, not an uncaught error. */
class SoketPeramban extends WebSocket {
  constructor(alamat: string) {
    super(alamat);
    this.on('error', () => {});
  }
}

for (const [nama, value] of Object.entries({
  sv: { exe: { server }, isDesktop: !hp },
  WebSocket: SoketPeramban,
  localStorage: buatPenyimpanan(),
  navigator: { platform: 'Uji' },
  location: { hash: '', search: hp ? '?hp=1' : '', pathname: '/', origin: server },
  addEventListener: () => {},
  Audio: class {},
})) {
  Object.defineProperty(globalThis, nama, { value, configurable: true, writable: true });
}

const { ambilKeadaan, pantauKeadaan } = await import('../sv-ui/inti/toko');
const { mulaiSoket } = await import('../sv-ui/sambungan/soket');
const { urusPesanSoket } = await import('../sv-ui/sambungan/soket/urus-pesan');
const { kaitLivePonsel } = await import('../sv-ui/sambungan/live/kait-live-ponsel');
const { simpanToken } = await import('../sv-ui/inti/api/token');
const { periksaMasuk } = await import('../sv-ui/sambungan/akun/masuk');

const terlihat = new Set<string>();
function catatAntrean(): void {
  for (const { id, by } of ambilKeadaan().queue) {
    if (!terlihat.has(id)) console.log(by);
    terlihat.add(id);
  }
}
pantauKeadaan(catatAntrean);
kaitLivePonsel.ev = ({ user }) => console.log(user?.name);
if (!hp) (await import('../sv-ui/aksi/mulai')).mulaiAksi();

mulaiSoket(urusPesanSoket);
simpanToken({ access: '', refresh });
await periksaMasuk();
const lepas = pantauKeadaan(({ net, docs }) => {
  if (net.ws !== 'on' || docs.aksi?.state !== 'siap' || !docs.kontrol?.data) return;
  lepas();
  console.log('siap');
});
