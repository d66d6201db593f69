#pragma once
#include "engine/ui/templates/TemplateLayout.h"

// Adds the element's widget: a text, a picture, a shape, or an invisible one.
Widget* AddWidget(Attributes& read, GameObject* object, const TemplateLayout::Around& around);
