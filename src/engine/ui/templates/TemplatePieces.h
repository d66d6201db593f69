#pragma once
#include "engine/ui/templates/TemplateFile.h"

// Replaces every use of a piece of the theme, and of another file, by what it stands for.
//
// In a piece, part="title" marks what a use fills with title="…" and changes with title.color="…"; part="title?" is
// there only then, and if="icon" or unless="icon" ask for the same elsewhere. "{cell|200 80}" is the use's attribute
// "cell" or, when it has none, what follows the bar. Everything else that the use says goes to the piece's outermost
// element, its children to <content/>, or to the end.
TemplateNode PutPiecesIn(const TemplateNode& written, const TemplateFile::Setting& setting);
