import { useEffect } from 'react';
import { useSession } from '@/services/session';
import { useAppSelector } from '@/store/hooks';
import { CommsSelector } from '@/store/selectors/comms';
import {
  dropStaleChatRequests,
  failInterruptedMessages,
  handleNewMessages,
} from './handleNewMessages';

function useSocketComms() {
  const { userId } = useSession();
  const messages = useAppSelector(CommsSelector.getMessages);
  useEffect(failInterruptedMessages, []);
  // Records belong to a worker: with nobody logged in, the messages wait.
  useEffect(() => {
    if (userId) handleNewMessages();
  }, [messages, userId]);
  // Runs second: a stored message may still answer the request.
  useEffect(() => {
    if (userId) dropStaleChatRequests();
  }, [userId]);
}

/** Applies the customers' messages to their orders, whichever screen is open. */
export function Comms() {
  useSocketComms();
  return null;
}
