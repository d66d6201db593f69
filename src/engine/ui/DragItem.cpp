#include "engine/ui/DragItem.h"

void DragItem::ResetPress() { dragging = false; }
