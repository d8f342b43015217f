/** Seconds from 1900, where the protocol's clock begins, to 1970. */
const EPOCH_OFFSET = 2_208_988_800;

const PACKET_BYTES = 48;
const TRANSMIT_TIME = 40;

/** A client's question in version 3 of the protocol. */
export function ntpRequest(): Uint8Array {
  const packet = new Uint8Array(PACKET_BYTES);
  packet[0] = 0x1b;
  return packet;
}

/** The moment at which the server answered, in milliseconds since 1970. */
export function ntpTime(packet: Uint8Array): number {
  if (packet.length < PACKET_BYTES) throw new Error('The time server sent no time');
  const view = new DataView(packet.buffer, packet.byteOffset, packet.byteLength);
  // The protocol counts its seconds anew from 2036 on.
  const seconds = (view.getUint32(TRANSMIT_TIME) - EPOCH_OFFSET) >>> 0;
  return Math.round((seconds + view.getUint32(TRANSMIT_TIME + 4) / 2 ** 32) * 1000);
}
