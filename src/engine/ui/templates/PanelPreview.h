#pragma once
#include <string>

#include "engine/object/GameObject.h"

// Opens one panel with its template's texts and sample rows, for `--panel` and the catalogue test. `name` is a creator
// ("CreateConfirmPanel") or a template; throws if there is neither.
Ref<GameObject> PreviewPanel(const std::string& name);
