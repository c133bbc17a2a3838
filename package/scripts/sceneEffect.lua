-- Runs after every change of scene and gets the type of the new one. Effects of a season,
-- such as snow over the cities, start here; the sample package has none.
function check(sceneType)
end
