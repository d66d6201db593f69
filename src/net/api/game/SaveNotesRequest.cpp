#include "net/api/game/SaveNotesRequest.h"

#include "net/transport/game/RequestParameters.h"

void SaveNotesRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("CourseId", courseId);
  parameters.Add("HoleNumber", holeNumber);
  parameters.Add("FairwayNotes", fairwayNotes);
  parameters.Add("GreenNotes", greenNotes);
}
