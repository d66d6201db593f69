#pragma once
#include <vector>

class Mesh;
class Texture;

// All textures and meshes, for the debug screens. Optimised builds keep no lists.
#ifdef NDEBUG
template <class T>
void NoteLoaded(T*) {}
template <class T>
void NoteGone(T*) {}
#else
const std::vector<Texture*>& AllTextures();
const std::vector<Mesh*>& AllMeshes();

// Called once by each texture and mesh.
void NoteLoaded(Texture* made);
void NoteLoaded(Mesh* made);
void NoteGone(Texture* ended);
void NoteGone(Mesh* ended);
#endif
