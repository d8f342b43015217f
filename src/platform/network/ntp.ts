/** Seconds between the NTP epoch (1900) and the Unix epoch. */
const EPOCH_OFFSET = 2_208_988_800;

const PACKET_BYTES = 48;
const TRANSMIT_TIME = 40;

/** An NTP version 3 client request. */
export function ntpRequest(): Uint8Array {
  const packet = new Uint8Array(PACKET_BYTES);
  packet[0] = 0x1b;
  return packet;
}

/**
 * A server whose clock isn't synchronized sets the leap indicator to 3. One that limits requests sends
 * a "kiss-o'-death" packet of stratum 0, which repeats the request's own timestamp.
 */
const holdsTime = ([flags = 0, stratum = 0]: Uint8Array) =>
  flags >> 6 !== 3 && stratum >= 1 && stratum <= 15;

/** The response's transmit timestamp, in epoch milliseconds. */
export function ntpTime(packet: Uint8Array): number {
  if (packet.length < PACKET_BYTES || !holdsTime(packet))
    throw new Error('The time server sent no time');
  const view = new DataView(packet.buffer, packet.byteOffset, packet.byteLength);
  // The unsigned shift handles the NTP era rollover in 2036.
  const seconds = (view.getUint32(TRANSMIT_TIME) - EPOCH_OFFSET) >>> 0;
  return Math.round((seconds + view.getUint32(TRANSMIT_TIME + 4) / 2 ** 32) * 1000);
}
