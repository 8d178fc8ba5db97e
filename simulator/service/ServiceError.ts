/** Thrown by an endpoint to answer with a status of 400 or more. */
export class ServiceError extends Error {
  constructor(
    readonly status: number,
    readonly body: Record<string, unknown> = {},
  ) {
    super(typeof body.message === 'string' ? body.message : `Status ${status}`)
  }
}

export const badRequest = (message: string) => new ServiceError(400, {message})
export const notFound = (message = 'Not found') => new ServiceError(404, {message})
export const conflict = (message: string, code?: string) => new ServiceError(409, {message, code})
