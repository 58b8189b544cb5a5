interface Failure extends Error {
  code?: string;
  syscall?: string;
  /** Of SQLite; the lowest byte tells the kind. */
  errcode?: number;
}

interface Place {
  port: number;
  folder: string;
}

/** How the service ends when it can't start until somebody has changed something: trying again would be in vain. */
export const CANNOT_START = 78;

/** The data itself forbids the start. The message is for people. */
export class UnusableData extends Error {}

export const isDiskFull = ({ code, errcode = 0 }: Failure): boolean =>
  code === 'ENOSPC' || (errcode & 0xff) === 13;

/** What keeps the service from starting, in a sentence that says what to do. */
export function startProblem(failure: Failure, { port, folder }: Place): string | undefined {
  if (failure instanceof UnusableData) return failure.message;
  const { code, syscall, errcode = 0 } = failure;
  if (code === 'EADDRINUSE')
    return `Port ${port} is taken. Stop what runs there, or set TARVO_BACKEND_PORT to another one.`;
  if (code === 'ERR_SOCKET_BAD_PORT' || syscall === 'listen')
    return `Port ${port} can't be used. Set TARVO_BACKEND_PORT to another one.`;
  if (isDiskFull(failure)) return `The disk is full. Make room for ${folder}, then start again.`;
  if (syscall === 'mkdir')
    return `The folder ${folder} can't be written to. Change its rights, or set TARVO_DATA to another one.`;
  switch (errcode & 0xff) {
    case 5:
      return `Another service uses the data in ${folder}. Stop it, or set TARVO_DATA to another folder.`;
    case 8:
    case 10:
    case 14:
      return `The data in ${folder} can't be written to. Change its rights, or set TARVO_DATA to another one.`;
    case 11:
    case 26:
      return `The data in ${folder} is damaged. Bring back a copy of the folder, or set TARVO_DATA to another one.`;
  }
}
