#pragma once
#include "engine/ui/templates/TemplateFile.h"

// Replaces each use of a theme's piece, or of another file, by its elements.
//
// In a piece, a use fills part="title" by title="…" and changes it by title.color="…". part="title?" drops the element
// if the use gives neither; if="icon" and unless="icon" test another attribute. "{cell|200 80}" is the use's attribute
// "cell", or by default the text after the bar. Other attributes of the use go to the piece's outermost element, and
// its children to <content/> or to the end.
TemplateNode ExpandPieces(const TemplateNode& written, const TemplateFile::Setting& setting);
