#pragma once
#include "engine/ui/templates/TemplateLayout.h"

// What an element shows: a text, a picture, a shape, or nothing.
Widget* AddWidget(Attributes& read, GameObject* object, const TemplateLayout::Around& around);
