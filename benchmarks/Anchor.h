#pragma once

#include <vector>

/// What a screen costs says more about the machine than about the client. So each run also makes that many bare
/// rectangles with a label, and what is held is how much more the screen costs than these.
class Anchor {
public:
    /// Measures it, after the screens: its letters and looks would take the place of theirs.
    explicit Anchor(int count);

    /// The titles of the columns, and a line for each figure: its milliseconds, and what it is held by.
    void PrintHead(const char* title) const;
    void Print(const char* name, const std::vector<double>& milliseconds, double most) const;

private:
    double m_milliseconds = 0;
};
