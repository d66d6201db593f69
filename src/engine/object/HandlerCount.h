#pragma once
#include <cstddef>

// How many handlers all events hold together, those whose owners have gone included. For finding leaks.
std::size_t HandlerCount();
