/** What a source gives may be less than was asked for: ten questions or cards cost four credits, fewer cost less. */
export const generationPrice = (made: number): number => Math.min(4, Math.ceil(made * 0.4))
