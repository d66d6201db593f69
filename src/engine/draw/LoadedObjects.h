#pragma once
#include <vector>

class Mesh;
class Texture;

// Every picture and mesh there is, for the figures of developers. Optimised builds keep no such lists.
#ifdef NDEBUG
template <class T>
void NoteLoaded(T*) {}
template <class T>
void NoteGone(T*) {}
#else
const std::vector<Texture*>& AllTextures();
const std::vector<Mesh*>& AllMeshes();

// Said once by each.
void NoteLoaded(Texture* made);
void NoteLoaded(Mesh* made);
void NoteGone(Texture* ended);
void NoteGone(Mesh* ended);
#endif
