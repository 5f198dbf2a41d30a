// Who is asking: what a request's connection and headers say of where it comes from.
import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

const POLA_HOST = /^(?:\[([\da-f:.]+)\]|([a-z\d._-]+))(?::\d{1,5})?$/;
const LOOPBACK = /^(?:::1|(?:::ffff:)?127(?:\.\d{1,3}){3})$/;
const HEADER_PERANTARA = ['forwarded', 'x-forwarded-for', 'x-real-ip'];

/** The name that the asker used for the service, without its port; "" when it is none. */
function namaHost({ headers }: IncomingMessage) {
  const cocok = POLA_HOST.exec(headers.host?.toLowerCase() ?? '');
  return cocok?.[1] ?? cocok?.[2] ?? '';
}

const tanpaDns = (nama: string) => nama === 'localhost' || isIP(nama) > 0;

/** Whoever owns a name can point it at this computer, and their pages would then count as the service's own. */
export function hostSah(req: IncomingMessage, namaLain: readonly string[]) {
  const nama = namaHost(req);
  return tanpaDns(nama) || namaLain.includes(nama);
}

/** The request comes from one of the service's own pages, or from a program, which names no origin. */
export const asalSendiri = ({ headers: { origin, host } }: IncomingMessage) =>
  !origin || origin.replace(/^https?:\/\//, '') === host;

/** A proxy or a tunnel on this computer connects from here too, but for strangers. */
const langsung = (req: IncomingMessage) =>
  tanpaDns(namaHost(req)) && !HEADER_PERANTARA.some((nama) => nama in req.headers);

export const lewatLoopback = (req: IncomingMessage) => LOOPBACK.test(req.socket.remoteAddress ?? '') && langsung(req);

/** Also true for a browser here that reaches the service by the computer's own address in the network. */
export function dariKomputerIni(req: IncomingMessage) {
  const { remoteAddress, localAddress } = req.socket;
  return lewatLoopback(req) || (remoteAddress !== undefined && remoteAddress === localAddress && langsung(req));
}

export const PENGUNJUNG_LOKAL = 'lokal';

/** The name under which an asker's codes and failures are counted. */
export const pengunjung = (req: IncomingMessage) =>
  dariKomputerIni(req) ? PENGUNJUNG_LOKAL : (req.socket.remoteAddress ?? '');
