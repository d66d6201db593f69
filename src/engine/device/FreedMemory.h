#pragma once

// Called once, before anything is loaded. Pictures and what they are decoded from need large blocks for a moment; kept
// for later use they would pile up over hours, so they go back to the system at once.
void ReturnFreedMemory();
