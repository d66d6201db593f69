#pragma once
#include <string>

#include "engine/object/GameObject.h"

// One panel by itself, with the texts of its template and some rows in its lists: for `--panel` and the catalogue test.
// `name` is that of a creator ("CreateConfirmPanel") or of a template. Throws when there is neither.
Ref<GameObject> PreviewPanel(const std::string& name);
