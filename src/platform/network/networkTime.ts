import UdpSockets from 'react-native-udp';
import { settings } from '../settings';
import { type FetchNetworkTime } from './networkTime.types';
import { ntpRequest, ntpTime } from './ntp';

const PORT = 123;

export const fetchNetworkTime: FetchNetworkTime = (signal) =>
  new Promise((resolve, reject) => {
    const socket = UdpSockets.createSocket({ type: 'udp4' });
    signal.addEventListener('abort', () => socket.close());
    // `on`, not `once`: an unhandled socket error, such as one while closing, would crash the app.
    socket.on('error', reject);
    socket.once('message', (packet: Uint8Array) => {
      try {
        resolve(ntpTime(packet));
      } catch (error) {
        reject(error);
      }
    });
    socket.once('listening', () => {
      const request = ntpRequest();
      socket.send(request, 0, request.length, PORT, settings.timeServer, (error) => {
        if (error) reject(error);
      });
    });
    socket.bind(0);
  });
