/**
 * Names the two countries by which trees and sizes are chosen.
 */
export type Country = 'US' | 'UK'
