#include "net/api/game/SaveNotesRequest.h"

void SaveNotesRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("CourseId", courseId);
  parameters.Add("HoleNumber", holeNumber);
  parameters.Add("FairwayNotes", fairwayNotes);
  parameters.Add("GreenNotes", greenNotes);
}
