#pragma once

// Whether there is anything at all that a finger can press.
bool HasPressTarget();
