#pragma once

#include <vector>

/// What a screen costs says more about the machine than about the client. So each run also makes that many bare
/// rectangles with a label, and what is held is how much more the screen costs than these.
class Anchor {
public:
    explicit Anchor(int count)
        : m_count(count) {}

    /// Once beside each run, so that both meet a busy machine alike.
    void Measure();

    /// The titles of the columns, and a line for each figure: its milliseconds, and what it is held by.
    void PrintHead(const char* title) const;
    void Print(const char* name, const std::vector<double>& milliseconds, double most) const;

private:
    int m_count;
    std::vector<double> m_milliseconds;
};
