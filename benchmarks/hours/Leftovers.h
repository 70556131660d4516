#pragma once

/// What the program has taken from the heap and not given back, by the time when it took it.
namespace zorna::Leftovers {

/// What is taken from now on counts for a new period; the first, from the start of the program on, is number 0.
void BeginPeriod();
/// The megabytes that each period from `first` to before `end` has left alike, in blocks of the same sizes. What
/// screens and caches hold goes when something newer comes, and differs from period to period; a leak adds up.
double LeftByEach(int first, int end);

}  // namespace zorna::Leftovers
