#pragma once

// Whether the world is being taken down, or gone: a destroy hook must not start anything new then.
bool IsWorldEnding();
