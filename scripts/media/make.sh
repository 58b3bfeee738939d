#!/usr/bin/env bash
# Makes the sample film in demo/media with ffmpeg. Its result is committed: nobody else needs this.
set -euo pipefail
cd "$(dirname "$0")/../.."
work=$(mktemp -d)
out=demo/media
font=$(fc-match -f '%{file}' 'Noto Sans:bold')
node scripts/media/layers.mjs "$work"

ffmpeg -y -loglevel error \
  -loop 1 -framerate 24 -i "$work/sky.png" -loop 1 -framerate 24 -i "$work/clouds.png" \
  -loop 1 -framerate 24 -i "$work/boat.png" -loop 1 -framerate 24 -i "$work/shore.png" \
  -f lavfi -i "aevalsrc='0.12*sin(220*PI*t)*(0.6+0.4*sin(0.8*t))+0.08*sin(330*PI*t)+0.05*sin(440*PI*t)*sin(0.3*t)':s=44100:c=mono" \
  -f lavfi -i "aevalsrc='0.12*sin(196*PI*t)*(0.6+0.4*sin(1.1*t))+0.08*sin(294*PI*t)+0.05*sin(523*PI*t)*sin(0.5*t)':s=44100:c=mono" \
  -filter_complex "
    [0][1]overlay=x='-mod(t*9,1280)':y=0:shortest=0[a];
    [a][2]overlay=x='mod(t*16+300,1500)-210':y='418+4*sin(t*1.4)'[b];
    [b][3]overlay=0:0[c];
    [c]drawtext=fontfile=$font:text='%{pts\:hms}':x=w-330:y=h-84:fontsize=44:fontcolor=white@0.92:shadowx=2:shadowy=2,
    split=3[hd][sd0][ld0];[sd0]scale=640:360[sd];[ld0]scale=320:180[ld]" \
  -map '[hd]' -map '[sd]' -map 4:a -map 5:a -map '[ld]' -t 120 \
  -c:v libx264 -preset slow -pix_fmt yuv420p -r 24 -g 96 -keyint_min 96 -sc_threshold 0 \
  -crf:v:0 29 -maxrate:v:0 900k -bufsize:v:0 1800k -crf:v:1 31 -maxrate:v:1 300k -bufsize:v:1 600k \
  -crf:v:2 33 -maxrate:v:2 120k -bufsize:v:2 240k \
  -c:a aac -b:a 40k -ac 1 \
  -f dash -seg_duration 4 -use_template 1 -use_timeline 0 \
  -init_seg_name 'init-$RepresentationID$.mp4' -media_seg_name 'part-$RepresentationID$-$Number$.m4s' \
  -adaptation_sets 'id=0,streams=0,1,4 id=1,streams=2 id=2,streams=3' "$work/film.mpd"

# Its first seconds again in codecs that every browser may have.
ffmpeg -y -loglevel error \
  -i <(cat "$work/init-1.mp4" $(ls -v "$work"/part-1-*)) \
  -i <(cat "$work/init-2.mp4" $(ls -v "$work"/part-2-*)) -map 0:v -map 1:a -t 24 \
  -vf scale=320:180 -c:v libvpx-vp9 -crf 40 -b:v 60k -r 24 -g 96 -keyint_min 96 \
  -c:a flac -sample_fmt s16 -ar 8000 -ac 1 -strict -2 \
  -f dash -seg_duration 4 -use_template 1 -use_timeline 0 -dash_segment_type mp4 \
  -init_seg_name 'free-init-$RepresentationID$.mp4' \
  -media_seg_name 'free-part-$RepresentationID$-$Number$.m4s' \
  -adaptation_sets 'id=0,streams=0 id=1,streams=1' "$work/free.mpd"
for file in "$work"/free-*-*; do
  name=$(basename "$file" | sed -E 's/^free-(init|part)-0/\1-7/; s/^free-(init|part)-1/\1-8/')
  mv "$file" "$work/$name"
done

mkdir -p "$out/film"
rm -f "$out"/film/*
mv "$work"/init-* "$work"/part-* "$out/film/"
cat "$work/film.mpd"
# One small picture for each ten seconds.
mkdir -p "$out/previews"
ffmpeg -y -loglevel error -i <(cat "$out/film/init-0.mp4" $(ls -v "$out"/film/part-0-*.m4s)) \
  -vf 'fps=1/10,scale=320:180' -q:v 6 "$out/previews/%d.jpg"
rm -r "$work"
du -sh "$out"
