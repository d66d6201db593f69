#pragma once

// Whether the world is being destroyed or doesn't exist. `Destroyed` hooks must not create anything then.
bool IsWorldEnding();
