#pragma once
#include <cstddef>

// The number of handlers in all events, including those whose owners are destroyed. For finding leaks.
std::size_t HandlerCount();
