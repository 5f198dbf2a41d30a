import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Socket } from 'node:net';

/** Requests that may wait on one connection. A page's next one may come while the end of the last answer is on its way. */
const ANTRE_MAKS = 32;

type Penjawab = (req: IncomingMessage, res: ServerResponse) => unknown;

/**
 * Begins an answer when the one before it on its connection is out. Node hands over what comes ahead at once, but ends none
 * of the waiting answers when the connection goes: the files that they had opened would stay open.
 */
export function satuPerSatu(jawab: Penjawab): Penjawab {
  const antre = new WeakMap<Socket, number>();
  return (req, res) => {
    const { socket } = req;
    if (socket.destroyed) return;
    // An answer has its connection only while it is its turn.
    if (res.socket) return jawab(req, res);
    const menunggu = antre.get(socket) ?? 0;
    if (menunggu === ANTRE_MAKS) return socket.destroy();
    antre.set(socket, menunggu + 1);
    res.once('socket', () => {
      antre.set(socket, (antre.get(socket) ?? 1) - 1);
      if (!socket.destroyed) jawab(req, res);
    });
  };
}
