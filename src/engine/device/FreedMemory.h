#pragma once

// Makes the allocator return large freed blocks to the system at once: those of picture decoding would pile up over
// hours. Call this once, before anything is loaded.
void ReturnFreedMemory();
